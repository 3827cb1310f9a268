import fs from 'node:fs';
import path from 'node:path';

export const appFolder = path.join(__dirname, '..', '..', 'app');

/** The theme's tables that name packaged pictures. */
export type Registry = 'BaseIcons' | 'BaseImages' | 'Images';

/** The pictures of a registry of the theme: key (with a dot before the key of a nested table) to file below app/assets. */
export function registry(name: Registry): Map<string, string> {
  const source = fs.readFileSync(path.join(appFolder, 'theme', `${name}.ts`), 'utf8');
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
