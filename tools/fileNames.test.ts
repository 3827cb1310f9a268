import fs from 'node:fs';
import path from 'node:path';

test('no two modules differ in capitals alone: Macs and Windows take one for the other', () => {
  const root = path.join(__dirname, '..');
  const modules = ['app', 'standins', 'tests', 'tools'].flatMap((folder) =>
    fs
      .readdirSync(path.join(root, folder), { recursive: true, encoding: 'utf8' })
      .filter((name) => /\.tsx?$/.test(name))
      .map((name) => path.join(folder, name).replace(/\.tsx?$/, '')),
  );
  const known = new Map<string, string>();
  const alike = modules.filter((name) => {
    const other = known.get(name.toLowerCase()) ?? name;
    known.set(name.toLowerCase(), name);
    return other !== name;
  });
  expect(alike).toEqual([]);
});
