import { BaseIcons } from './BaseIcons';
import { BaseImages } from './BaseImages';
import { moreIcons } from './MoreIcons';
import { moreImages } from './MoreImages';

// Running this module is what completes the two tables.
Object.assign(BaseIcons, moreIcons);
Object.assign(BaseImages, moreImages);

export const complete = true;
