/**
 * The two dancing figures of the busy indicator as an animation document: the drawing, and the tracks that move its
 * parts. `npm run artwork` writes it as a module of text, since it is played inside a page.
 */
import fs from 'node:fs';
import path from 'node:path';
import { format } from 'prettier';
import { loading } from './loading';
import { appFolder } from './registry';

const TIMES = [0, 400, 800, 1100, 1500];
const track = (values: unknown[]) => TIMES.map((t, i) => ({ t, v: values[i] }));
const turn = (values: number[], at: [number, number]) => ({ origin: at, r: track(values) });
const squash = (values: number[]) => ({ origin: [0, 0], s: track(values.map((y) => [1, y])) });
const shift = (values: number[]) => ({ origin: [0, 0], o: track(values.map((y) => [0, y])) });

/** Parts by the figure's id and the class that the drawing gives them. */
const MOVES: Record<string, Record<string, object>> = {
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

/** Gives every moving part an id, and returns the tracks under those ids. */
function withIds(markup: string) {
  const elements: Record<string, object> = {};
  let figure = '';
  let count = 0;
  const named = markup.replace(/<g id="(one|two)"|class="([\w-]+)"/g, (match, id?: string, part?: string) => {
    if (id) {
      figure = id;
      return match;
    }
    const move = MOVES[figure]?.[part ?? ''];
    if (!move) return match;
    const name = `m${count++}`;
    elements[name] = move;
    return `id="${name}"`;
  });
  return { named, elements };
}

export async function writeLoadingModule() {
  const { named, elements } = withIds(loading(false));
  const root = 'mascot-loading';
  const definition = {
    root,
    version: '2022-05-04',
    animations: [{ elements, s: { duration: TIMES.at(-1) } }],
    options: { iterations: 0 },
  };
  const file = path.join(appFolder, 'shared/components/loading/mascotDocument.ts');
  const source = `/** Written by \`npm run artwork\`. */
export const mascotDrawing = ${JSON.stringify(named.replace('<svg ', `<svg id="${root}" `))};

export const mascotDefinition = ${JSON.stringify(definition)};
`;
  fs.writeFileSync(file, await format(source, { parser: 'typescript', singleQuote: true, printWidth: 110 }));
}
