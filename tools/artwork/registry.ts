import fs from 'node:fs';
import path from 'node:path';

export const appFolder = path.join(__dirname, '..', '..', 'app');

/** The theme's tables that name packaged pictures. */
export type Registry = 'BaseIcons' | 'BaseImages' | 'Images';

/** Where a registry goes on: most pictures load after the start. */
const MORE: Partial<Record<Registry, string>> = { BaseIcons: 'MoreIcons', BaseImages: 'MoreImages' };

/** The pictures of a registry of the theme: key (with a dot before the key of a nested table) to file below app/assets. */
export function registry(name: Registry): Map<string, string> {
  const source = [name, MORE[name]]
    .map((file) => file && fs.readFileSync(path.join(appFolder, 'theme', `${file}.ts`), 'utf8'))
    .join('\n');
  const found = new Map<string, string>();
  let outer = '';
  for (const [, key, opens, file] of source.matchAll(
    /['"]?([\w-]+)['"]?:\s*(?:(\{)|require\(\s*'(?:\.\.|@)\/assets\/([^']+)'\s*,?\s*\))|\}/g,
  )) {
    if (opens) outer = `${key}.`;
    else if (file) found.set(outer + key, file);
    else outer = '';
  }
  return found;
}
