import type { PackagedImage } from './BaseIcons';

/** Pictures that belong to no theme. */
export const Images = {
  image_empty: require('../assets/images/image_empty/image_empty.png') as PackagedImage,
  image_sim_card: require('../assets/images/verify_sim/img_sim_card.png') as PackagedImage,
  image_failed: require('../assets/images/img_failed/img_failed.png') as PackagedImage,
};
