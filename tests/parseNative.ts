import { execFileSync } from 'node:child_process';
import path from 'node:path';

/** Says of each source whether it can be parsed, such as "java: fine". */
export function parseNative(sources: { language: string; source: string }[]) {
  const input = JSON.stringify(sources);
  // Node 24 runs out of memory when it tries to make these parsers quicker.
  const args = ['--liftoff-only', path.join(__dirname, '../tools/parseNative.mjs')];
  const said = execFileSync(process.execPath, args, { input });
  return String(said).trim().split('\n');
}
