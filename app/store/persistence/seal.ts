import type { Id } from '@/store/chat/records';

/** What an entry holds, and whose it is. */
export const seal = (owner: Id | null | undefined, value: unknown) =>
  `${owner ?? ''} ${JSON.stringify(value)}`;

/** A damaged entry counts as none. */
export function unseal(text: string): { owner: string; value: unknown } | null {
  const at = text.indexOf(' ');
  try {
    return { owner: text.slice(0, at), value: JSON.parse(text.slice(at + 1)) as unknown };
  } catch {
    return null;
  }
}
