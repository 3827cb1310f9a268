import { BaseIcons, type PackagedImage } from './BaseIcons';
import { BaseImages } from './BaseImages';
import { moreIcons } from './MoreIcons';
import { moreImages } from './MoreImages';

/** Those of login and home. */
export const firstPictures = [...Object.values(BaseIcons), ...Object.values(BaseImages)] as PackagedImage[];

// Running this module is what completes the two tables.
Object.assign(BaseIcons, moreIcons);
Object.assign(BaseImages, moreImages);

export const complete = true;
