import { BaseIcons, type IconKey, type PackagedImage } from './BaseIcons';
import { readPath, type KeyPath } from './readPath';

/** An icon of the base theme by key path; undefined when there is none. */
export function getIcon(themeName: string | undefined, path: IconKey): PackagedImage;
export function getIcon(themeName: string | undefined, path: KeyPath): PackagedImage | undefined;
export function getIcon(_themeName: string | undefined, path: KeyPath) {
  return readPath(BaseIcons, path) as PackagedImage | undefined;
}
