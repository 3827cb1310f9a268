/** `npm run faults WORDS [-- --only WORD,WORD]`: see tests/faults.ts, which needs the packages installed. */
import { ensureInstalled, run } from './run.mjs';

await ensureInstalled();
const { code } = await run('tsx', ['tests/faults.ts', ...process.argv.slice(2)], {
  onLine: (text) => process.stdout.write(text),
});
process.exit(code);
