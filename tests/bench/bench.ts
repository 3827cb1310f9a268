import { measures, type Measure, type MeasureName } from './measures';
import { visit } from './visit';

/**
 * Visits the production browser build again and again and prints what each measure came to.
 * tsx tests/bench/bench.ts FOLDER [--beside FOLDER of an export made before] [--rounds 7]
 */
const args = process.argv.slice(2);
const option = (name: string) => {
  const at = args.indexOf(`--${name}`);
  return at < 0 ? undefined : args.splice(at, 2)[1];
};

/** The middle value, and between which two the middle half lies. */
function summary(values: number[], unit: string) {
  const sorted = values.toSorted((a, b) => a - b);
  const at = (part: number) => Math.round(sorted[Math.round((sorted.length - 1) * part)]);
  return `${at(0.5)} ${unit} (${at(0.25)} to ${at(0.75)})`;
}

async function main() {
  const rounds = Number(option('rounds') ?? 7);
  const before = option('beside');
  const folders = { ...(before && { before }), now: args[0] };
  const visits: Record<string, Record<MeasureName, number>[]> = { before: [], now: [] };
  // In turns, so that a busy machine slows both.
  for (let i = 0; i < rounds; i++)
    for (const [column, folder] of Object.entries(folders)) visits[column].push(await visit(folder));

  let exceeded = false;
  const rows = Object.entries(measures).map(([name, { from, to, unit, limit, aim }]: [string, Measure]) => {
    const valuesOf = (column: string) => visits[column].map((one) => one[name as MeasureName]);
    if (limit && Math.min(...valuesOf('now')) > limit) exceeded = true;
    const seen = Object.keys(folders).map((column) => [column, summary(valuesOf(column), unit)]);
    const wanted = limit ? `at most ${limit}` : aim ? `under ${aim}` : '';
    return { measure: name, ...Object.fromEntries(seen), wanted, from, to };
  });
  console.table(rows);
  if (exceeded) console.log('A limit is exceeded.');
  process.exit(exceeded ? 1 : 0);
}

main().catch((error: Error) => {
  console.error(error);
  process.exit(1);
});
