import { createHash } from 'node:crypto';
import type { StandinRequest } from './http';

/** Whether the body carries the digest over its sorted fields and a text that only this service and the app hold. */
export function isSigned({ body }: StandinRequest, key: string): boolean {
  const { hashed, ...fields } = (body ?? {}) as Record<string, unknown>;
  const sorted = Object.fromEntries(Object.entries(fields).sort(([a], [b]) => (a < b ? -1 : 1)));
  return (
    hashed ===
    createHash('sha256')
      .update(JSON.stringify(sorted) + key)
      .digest('hex')
  );
}
