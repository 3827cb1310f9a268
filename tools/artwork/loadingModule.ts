/**
 * Drawings that move inside of a page: the two dancing figures of the busy indicator, and the agent's phone that
 * rings. Each is an animation document: the drawing, and the tracks that move its parts. `npm run artwork` writes it as
 * a module of text.
 */
import fs from 'node:fs';
import path from 'node:path';
import { format } from 'prettier';
import { loading } from './loading';
import { ringing } from './ringing';
import { appFolder } from './registry';

const TIMES = [0, 400, 800, 1100, 1500];
const track = (values: unknown[]) => TIMES.map((t, i) => ({ t, v: values[i] }));
const turn = (values: number[], at: [number, number]) => ({ origin: at, r: track(values) });
const squash = (values: number[]) => ({ origin: [0, 0], s: track(values.map((y) => [1, y])) });
const shift = (values: number[]) => ({ origin: [0, 0], o: track(values.map((y) => [0, y])) });

/** Parts by the figure's id and the class that the drawing gives them. */
type Moves = Record<string, Record<string, object>>;

const DANCE: Moves = {
  one: {
    trunk: shift([0, 22, 42, 20, 0]),
    leg: squash([1, 0.75, 0.5, 0.75, 1]),
    'arm-right': turn([1, 25, 4, 22, 1], [128, -116]),
  },
  two: {
    trunk: shift([24, 10, 0, 12, 24]),
    leg: squash([0.55, 0.72, 0.9, 0.74, 0.55]),
    'arm-left': turn([-22, 6, 31, 4, -22], [-128, -116]),
  },
};

const ROCK = [0, 700, 1300, 2000];
const rock = (degrees: number[], at: [number, number]) => ({
  origin: at,
  r: ROCK.map((t, i) => ({ t, v: degrees[i] })),
});
const RING: Moves = {
  one: {
    'arm-left': rock([0, -9, 5, 0], [-128, -116]),
    'arm-right': rock([0, 12, -4, 0], [128, -116]),
    receiver: rock([0, -7, 6, 0], [0, 0]),
    eyes: { origin: [0, 0], o: ROCK.map((t, i) => ({ t, v: [[0, 9, -9, 0][i], 0] })) },
  },
};

/** Gives every moving part an id, and returns the tracks under those ids. */
function withIds(markup: string, moves: Moves, prefix: string) {
  const elements: Record<string, object> = {};
  let figure = '';
  let count = 0;
  const named = markup.replace(/<g id="(one|two)"|class="([\w-]+)"/g, (match, id?: string, part?: string) => {
    if (id) {
      figure = id;
      return match;
    }
    const move = moves[figure]?.[part ?? ''];
    if (!move) return match;
    const name = `${prefix}${count++}`;
    elements[name] = move;
    return `id="${name}"`;
  });
  return { named, elements };
}

async function writeModule(name: string, root: string, markup: string, moves: Moves, duration: number) {
  const { named, elements } = withIds(markup, moves, name[0]);
  const definition = {
    root,
    version: '2022-05-04',
    animations: [{ elements, s: { duration } }],
    options: { iterations: 0 },
  };
  const file = path.join(appFolder, `shared/components/loading/${name}Document.ts`);
  const source = `/** Written by \`npm run artwork\`. */
export const ${name}Drawing = ${JSON.stringify(named.replace('<svg ', `<svg id="${root}" `))};

export const ${name}Definition = ${JSON.stringify(definition)};
`;
  fs.writeFileSync(file, await format(source, { parser: 'typescript', singleQuote: true, printWidth: 110 }));
}

export async function writeLoadingModule() {
  await writeModule('mascot', 'mascot-loading', loading(false), DANCE, TIMES.at(-1)!);
  await writeModule('ringing', 'agent-ringing', ringing(), RING, ROCK.at(-1)!);
}
