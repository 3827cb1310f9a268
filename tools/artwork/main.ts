/**
 * Draws the packaged pictures into app/assets: npm run artwork [-- words of their paths] [-- --sheets folder]
 *
 * Every module in recipes/icons and recipes/images exports `recipes`: what to draw by file (see recipe.ts). Files that no
 * recipe names are left alone. With --sheets, nothing is drawn anew: the pictures as they stand are laid out with their
 * keys on light and dark ground.
 */
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { png, startPicture } from './draw';
import { packaged } from './films';
import { writeLoadingModule } from './loadingModule';
import type { Recipes } from './recipe';
import { appFolder } from './registry';
import { drawSheets } from './sheets';

// The work runs in the thread pool of Node, which is started by the first picture.
process.env.UV_THREADPOOL_SIZE ??= String(os.availableParallelism());

async function collect(): Promise<Recipes> {
  const all: Recipes = {};
  for (const family of ['icons', 'images']) {
    const folder = path.join(__dirname, 'recipes', family);
    for (const file of fs.readdirSync(folder).sort()) {
      if (!file.endsWith('.ts')) continue;
      const { recipes } = (await import(`./recipes/${family}/${file}`)) as { recipes: Recipes };
      for (const [picture, recipe] of Object.entries(recipes)) {
        if (all[picture]) throw new Error(`Two recipes draw ${picture}`);
        all[picture] = recipe;
      }
    }
  }
  return all;
}

async function drawAll(words: string[]) {
  const started = Date.now();
  const queue = Object.entries(await collect()).filter(
    ([file]) => !words.length || words.some((word) => file.includes(word)),
  );
  const count = queue.length;
  let bytes = 0;
  const lane = async () => {
    for (let next = queue.shift(); next; next = queue.shift()) {
      const [file, { draw, width, colors }] = next;
      startPicture();
      try {
        const size = await png(draw(), path.join(appFolder, 'assets', file), width, colors);
        bytes += size;
      } catch (error) {
        console.error(`${file}: ${String(error)}`);
        process.exitCode = 1;
      }
    }
  };
  await Promise.all(Array.from({ length: os.availableParallelism() }, lane));
  if (!words.length) {
    await writeLoadingModule();
    for (const [name, draw] of Object.entries(packaged)) {
      fs.writeFileSync(path.join(appFolder, 'assets', 'animations', `${name}.json`), JSON.stringify(draw()));
    }
  }
  console.log(
    `${count} pictures, ${Math.round(bytes / 1024)} kB, ${((Date.now() - started) / 1000).toFixed(1)} s`,
  );
}

const words = process.argv.slice(2);
const sheets = words.indexOf('--sheets');
if (sheets < 0) void drawAll(words);
else {
  const [, folder = 'sheets'] = words.splice(sheets, 2);
  void drawSheets(path.resolve(folder), words);
}
