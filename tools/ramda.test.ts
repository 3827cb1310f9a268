import fs from 'node:fs';
import path from 'node:path';

const ramda = jest.requireActual<object>('./ramda.cjs');

it('holds all that is taken from the toolbox as a whole', () => {
  const folder = path.join(__dirname, '../node_modules/@native-html');
  const files = fs.readdirSync(folder, { recursive: true }).map(String);
  const taken = files
    .filter((name) => /^[^\\/]+[\\/]src[\\/].*\.tsx?$/.test(name))
    .flatMap((name) => [
      ...fs.readFileSync(path.join(folder, name), 'utf8').matchAll(/import \{([^}]+)\} from 'ramda'/g),
    ])
    .flatMap(([, names]) => names.split(',').map((one) => one.trim()));
  expect(taken.length).toBeGreaterThan(0);
  expect(Object.keys(ramda)).toEqual(expect.arrayContaining(taken));
});
