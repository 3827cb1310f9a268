import type { PackagedImage } from './BaseIcons';
import type { moreImages } from './MoreImages';

/* The larger pictures of login and home: they come with the start. Every other one stands in MoreImages.ts. */
const images = {
  // Classic screens
  bgIndicator: require('../assets/images/bgIndicator/bgIndicator.png'),
  img_giphy_power_dark: require('../assets/images/img_giphy_power_dark/base/img_giphy_power_dark.png'),

  // Gamified layer
  dove_img_default_avatar: require('../assets/images/dove_img_default_avatar/base/dove_img_default_avatar.png'),
  img_dove_default_homelogin: require('../assets/images/img_dove_default_homelogin/img_dove_default_homelogin.jpg'),
  img_sky_cloud: require('../assets/images/img_sky_cloud/img_sky_cloud.png'),
  img_sky_lantern: require('../assets/images/img_sky_lantern/img_sky_lantern.png'),
  img_login_pako: require('../assets/images/img_login_pako/base/img_login_pako.png'),
  img_dove_default_onboarding_1: require('../assets/images/img_dove_default_onboarding_1/img_dove_default_onboarding_1.jpg'),
  img_dove_default_onboarding_2: require('../assets/images/img_dove_default_onboarding_2/img_dove_default_onboarding_2.jpg'),
  img_dove_default_onboarding_3: require('../assets/images/img_dove_default_onboarding_3/img_dove_default_onboarding_3.jpg'),
  img_dove_default_onboarding_4: require('../assets/images/img_dove_default_onboarding_4/img_dove_default_onboarding_4.jpg'),
  img_dove_pako_talk_bts: require('../assets/images/img_dove_pako_talk_bts/base/img_dove_pako_talk_bts.png'),

  // Coins, festival journey and tutorial, quiz, package games, culture journey
  img_coin_holder_bg: require('../assets/images/img_coin_holder_bg/base/img_coin_holder_bg.png'),
  img_square_holder_bg: require('../assets/images/img_square_holder_bg/base/img_square_holder_bg.png'),
  img_coin_feed: require('../assets/images/img_coin_feed/base/img_coin_feed.png'),
  img_coin_sleep: require('../assets/images/img_coin_sleep/base/img_coin_sleep.png'),
  img_festival_tooltip_step_1: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial1.png'),
  img_festival_tooltip_step_2: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial2.png'),
  img_festival_tooltip_step_3: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial3.png'),
  img_festival_tooltip_step_4: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial4.png'),
  img_festival_tooltip_step_5: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial5.png'),
  img_festival_tooltip_step_6: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial6.png'),
  img_festival_tooltip_step_7: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial7.png'),
  img_festival_tooltip_step_8: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial8.png'),
  img_festival_tooltip_step_9: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial9.png'),
  img_festival_tooltip_step_10: require('../assets/images/img_festival_tooltip/base/tooltipsTutorial10.png'),
};

export type ImageKey = keyof typeof images | keyof typeof moreImages;

/** All larger pictures, once the start is over: see withPictures.ts. */
export const BaseImages = images as unknown as Readonly<Record<ImageKey, PackagedImage>>;
