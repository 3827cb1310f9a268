/**
 * `npm run look ROUTE ...`: pictures of screens on four phones, one sheet for all.
 * A route may take params (`DoveTopUpScreen:'{"card":"bank"}'`); `-- --scroll` shows tall screens down to their end,
 * `-- --out FOLDER` names the folder.
 */
import { ensureInstalled, exportOnce, run } from './run.mjs';

const args = process.argv.slice(2);
const at = args.indexOf('--out');
const folder = at < 0 ? 'build/look' : args.splice(at, 2)[1];
if (!folder || args.every((one) => one.startsWith('--'))) {
  console.error(`npm run look ROUTE [ROUTE:'{"param":1}' ...] [-- --scroll] [--out FOLDER]`);
  process.exit(1);
}
await ensureInstalled();
const app = await exportOnce();
const { code } = await run('tsx', ['tests/look/look.ts', app, folder, ...args], {
  onLine: (text) => process.stdout.write(text),
});
process.exit(code);
