/** Native code can't be compiled everywhere: this reads `{ language, source }` records from stdin and parses them. */
import fs from 'node:fs';
import { createRequire } from 'node:module';
import { Language, Parser } from 'web-tree-sitter';

const { resolve } = createRequire(import.meta.url);
await Parser.init();
for (const { language, source } of JSON.parse(fs.readFileSync(0, 'utf8'))) {
  const parser = new Parser();
  parser.setLanguage(await Language.load(resolve(`tree-sitter-wasms/out/tree-sitter-${language}.wasm`)));
  const { rootNode } = parser.parse(source);
  console.log(`${language}: ${rootNode.hasError ? 'broken' : 'fine'}`);
}
