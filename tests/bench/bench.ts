import { measures, yearMeasures, type Measure } from './measures';
import { visit } from './visit';
import { visitAfterAYear } from './year';

/**
 * Visits the production browser build again and again and prints what each measure came to.
 * tsx tests/bench/bench.ts FOLDER [--beside FOLDER of an export made before] [--rounds 7] [--only new|year]
 */
const args = process.argv.slice(2);
const option = (name: string) => {
  const at = args.indexOf(`--${name}`);
  return at < 0 ? undefined : args.splice(at, 2)[1];
};

/** A new subscriber's first hour, and a phone after a year of use. */
const kinds: Record<
  string,
  { measures: Record<string, Measure>; run: typeof visit | typeof visitAfterAYear }
> = {
  new: { measures, run: visit },
  year: { measures: yearMeasures, run: visitAfterAYear },
};

/** The middle value, and between which two the middle half lies. */
function summary(values: number[], unit: string) {
  const sorted = values.filter((one) => !Number.isNaN(one)).toSorted((a, b) => a - b);
  if (!sorted.length) return '';
  const at = (part: number) => Math.round(sorted[Math.round((sorted.length - 1) * part)]);
  return `${at(0.5)} ${unit} (${at(0.25)} to ${at(0.75)})`;
}

async function main() {
  const rounds = Number(option('rounds') ?? 7);
  const before = option('beside');
  const only = option('only');
  const chosen = Object.entries(kinds).flatMap(([name, kind]) => (!only || only === name ? [kind] : []));
  const folders = { ...(before && { before }), now: args[0] };
  const visits: Record<string, Record<string, number>[]> = { before: [], now: [] };
  // In turns, so that a busy machine slows both.
  for (let i = 0; i < rounds; i++)
    for (const { run } of chosen)
      for (const [column, folder] of Object.entries(folders)) visits[column].push(await run(folder));

  let exceeded = false;
  const rows = chosen
    .flatMap((kind) => Object.entries(kind.measures))
    .map(([name, { from, to, unit, limit, aim }]) => {
      const valuesOf = (column: string) => visits[column].flatMap((one) => (name in one ? [one[name]] : []));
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
