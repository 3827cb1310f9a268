/**
 * `npm test`: every check of the project, side by side, and one line that sums up.
 * `--quick` leaves out what needs a bundle. `--only NAME` runs one check and shows its output.
 */
import { ensureInstalled, option, run } from './run.mjs';

const quick = process.argv.includes('--quick');
const only = option('only');
await ensureInstalled();

/** Checks whose runners count tests say so in their last lines; the others count as one. */
const jestCount = (output) => {
  const line = /^Tests:\s+(.*)$/m.exec(output)?.[1] ?? '';
  const of = (word) => Number(new RegExp(`(\\d+) ${word}`).exec(line)?.[1] ?? 0);
  return { passed: of('passed'), failed: of('failed') };
};
const plainCount = (output) => {
  const [, passed, failed] = /^(\d+) passed, (\d+) failed$/m.exec(output) ?? [0, 0, 0];
  return { passed: Number(passed), failed: Number(failed) };
};

const node = process.execPath;
const checks = [
  { name: 'types (browser)', run: ['tsc', '-p', 'tsconfig.web.json'] },
  { name: 'types (phones)', run: ['tsc', '-p', 'tsconfig.native.json'] },
  { name: 'lint', run: ['oxlint'] },
  { name: 'format', run: ['prettier', '--check', '--cache', '--log-level=warn', '.'] },
  { name: 'unit tests', run: ['jest', '--ci', '--silent'], count: jestCount },
  { name: 'phone bundles', run: [node, 'tools/smoke.mjs'], count: plainCount, slow: true },
  // The journeys wait for nobody longer than a user would: bundlers beside them make them fail.
  {
    name: 'browser flows',
    run: ['tsx', 'tests/flows.ts'],
    count: plainCount,
    slow: true,
    after: 'phone bundles',
  },
].filter(({ name, slow }) => (only ? name.includes(only) : !quick || !slow));

const TRY_BROWSER = `
  import { openBrowser } from './tests/browser';
  openBrowser().then((one) => one.close(), ({ message }) => {
    console.log(message);
    process.exit(1);
  });`;
// The journeys begin last: that no browser starts is said before all checks.
if (checks.some(({ name }) => name === 'browser flows')) {
  const { code, output } = await run('tsx', ['--eval', TRY_BROWSER]);
  if (code !== 0) {
    console.log(`${output}0 passed, 1 failed`);
    process.exit(1);
  }
}

let passed = 0;
let failed = 0;

const running = new Map();
const check = async ({ name, run: [command, ...args], count, after }) => {
  await running.get(after);
  const from = Date.now();
  const { code, output } = await run(command, args);
  const counted = count?.(output) ?? { passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1 };
  // A runner that broke before it counted anything is a failure too.
  if (code !== 0 && counted.failed === 0) counted.failed = 1;
  passed += counted.passed;
  failed += counted.failed;
  const seconds = ((Date.now() - from) / 1000).toFixed(0);
  console.log(`${code === 0 ? 'ok  ' : 'FAIL'} ${name} (${counted.passed} passed, ${seconds} s)`);
  // What passed only at its second try waits for something in the wrong way: its first try tells for what.
  if (code !== 0 || only || output.includes('played a second time')) console.log(output);
};
for (const one of checks) running.set(one.name, check(one));
await Promise.all(running.values());

console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
