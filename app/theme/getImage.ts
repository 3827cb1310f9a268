import type { PackagedImage } from './BaseIcons';
import { BaseImages, type ImageKey } from './BaseImages';
import { readPath, type KeyPath } from './readPath';

/** A larger picture of the base theme by key path; undefined when there is none. */
export function getImage(themeName: string | undefined, path: ImageKey): PackagedImage;
export function getImage(themeName: string | undefined, path: KeyPath): PackagedImage | undefined;
export function getImage(_themeName: string | undefined, path: KeyPath) {
  return readPath(BaseImages, path) as PackagedImage | undefined;
}
