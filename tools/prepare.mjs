/**
 * Runs after every install. It mends libraries, and writes the skeletal player's script as a module of text, for
 * the page that plays the mascot: the script is licensed to holders of its editor's licence, so it stays out of the
 * repository, and goes nowhere without its notice.
 */
import fs from 'node:fs';
import { mendLibraries } from './mendLibraries.cjs';

const player = new URL('../node_modules/@esotericsoftware/spine-player/', import.meta.url);
const from = new URL('dist/iife/spine-player.min.js', player);
const to = new URL('../app/shared/components/mascot/spineRuntime.generated.ts', import.meta.url);

if (fs.existsSync(from)) {
  const notice = fs.readFileSync(new URL('LICENSE', player), 'utf8');
  const script = `/*\n${notice}*/\n${fs.readFileSync(from, 'utf8')}`
    .replace(/^\/\/# sourceMappingURL.*$/m, '')
    // Inside a page, a closing tag would end the script element early.
    .replace(/<\/(script)/gi, '<\\/$1')
    .replace(/<!--/g, '<\\!--');
  fs.writeFileSync(to, `export const spineRuntime: string = ${JSON.stringify(script)};\n`);
}

mendLibraries();
