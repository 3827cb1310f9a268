import type { ImageRequireSource } from 'react-native';
import type { moreIcons } from './MoreIcons';

/* The icon-sized pictures of login and home: they come with the start. Every other one stands in MoreIcons.ts. */
const icons = {
  // Classic keys
  icFingerprint: require('../assets/icons/ic_fingerprint/base/ic_fingerprint.png'),
  icClose: require('../assets/icons/ic_close/ic_close.png'),
  icReload: require('../assets/icons/ic_reload/ic_reload.png'),
  icBack: require('../assets/icons/ic_back/ic_back.png'),
  icListEmpty: require('../assets/icons/ic_list_empty/base/ic_list_empty.png'),
  icSearch: require('../assets/icons/ic_search/ic_search.png'),
  icUploadAvatar: require('../assets/icons/ic_upload_avatar/base/ic_upload_avatar.png'),
  icNoEmotionThumb: require('../assets/icons/ic_no_emotion_thumb/base/ic_no_emotion_thumb.png'),
  icHappyThumb: require('../assets/icons/ic_happy_thumb/base/ic_happy_thumb.png'),
  icSadThumb: require('../assets/icons/ic_sad_thumb/base/ic_sad_thumb.png'),
  icDurozThumb: require('../assets/icons/ic_duroz_thumb/base/ic_duroz_thumb.png'),
  icAngryThumb: require('../assets/icons/ic_angry_thumb/base/ic_angry_thumb.png'),
  icMascotSuccess: require('../assets/icons/ic_mascot_success/base/ic_mascot_success.png'),
  icMascotFailed: require('../assets/icons/ic_mascot_failed/base/ic_mascot_failed.png'),
  icLoginFB: require('../assets/icons/ic_login_fb/base/ic_login_fb.png'),
  icLoginGoogle: require('../assets/icons/ic_login_google/base/ic_login_google.png'),
  icLoginApple: require('../assets/icons/ic_login_apple/base/ic_login_apple.png'),
  icVelkorGPTLogo: require('../assets/icons/ic_velkor_gpt/base/ic_velkor_gpt_logo.png'),
  icCoin: require('../assets/icons/ic_coin/base/ic_coin.png'),
  icZorbit: require('../assets/icons/ic_zorbit/base/ic_zorbit.png'),
  icSkipForward: require('../assets/icons/ic_skip_forward/base/ic_skip_forward.png'),

  // Older keys in snake case
  ic_coin_done: require('../assets/icons/ic_coin_done/base/ic_coin_done.png'),
  ic_coin_not_done: require('../assets/icons/ic_coin_not_done/base/ic_coin_not_done.png'),
  ic_checkin_box: require('../assets/icons/ic_checkin_box/base/ic_checkin_box.png'),

  // Gamified layer
  icDoveFaceID: require('../assets/icons/ic_dove_face_id/base/ic_dove_face_id.png'),
  icDoveTabHome: require('../assets/icons/ic_dove_tab_home/base/ic_dove_tab_home.png'),
  icDoveTabPassport: require('../assets/icons/ic_dove_tab_passport/base/ic_dove_tab_passport.png'),
  icDoveTabStore: require('../assets/icons/ic_dove_tab_store/base/ic_dove_tab_store.png'),
  icDoveTabClan: require('../assets/icons/ic_dove_tab_clan/base/ic_dove_tab_clan.png'),
  icDoveTabMenu: require('../assets/icons/ic_dove_tab_menu/base/ic_dove_tab_menu.png'),
  icDoveTabHomeInactive: require('../assets/icons/ic_dove_tab_home_inactive/base/ic_dove_tab_home_inactive.png'),
  icDoveTabPassportInactive: require('../assets/icons/ic_dove_tab_passport_inactive/base/ic_dove_tab_passport_inactive.png'),
  icDoveTabStoreInactive: require('../assets/icons/ic_dove_tab_store_inactive/base/ic_dove_tab_store_inactive.png'),
  icDoveTabClanInactive: require('../assets/icons/ic_dove_tab_clan_inactive/base/ic_dove_tab_clan_inactive.png'),
  icDoveTabMenuInactive: require('../assets/icons/ic_dove_tab_menu_inactive/base/ic_dove_tab_menu_inactive.png'),
  icDoveMenuPlanet: require('../assets/icons/ic_dove_menu_planet/base/ic_dove_menu_planet.png'),
  icDoveMenuRank: require('../assets/icons/ic_dove_menu_rank/base/ic_dove_menu_rank.png'),
  icDoveVoucher: require('../assets/icons/ic_dove_voucher/base/ic_dove_voucher.png'),
  icDoveNotification: require('../assets/icons/ic_dove_notification/base/ic_dove_notification.png'),
  icDoveBox: require('../assets/icons/ic_dove_box/base/ic_dove_box.png'),
  icDoveAddCircle: require('../assets/icons/ic_dove_add_circle/base/ic_dove_add_circle.png'),
  icDoveHomeNavIconBg: require('../assets/icons/ic_dove_home_nav_icon_bg/base/ic_dove_home_nav_icon_bg.png'),
  icDoveNotiBg: require('../assets/icons/ic_dove_noti_bg/base/ic_dove_noti_bg.png'),
  ic_dove_feed_bg: require('../assets/icons/ic_dove_feed_bg/base/ic_dove_feed_bg.png'),
  ic_dove_sleep_bg: require('../assets/icons/ic_dove_sleep_bg/base/ic_dove_sleep_bg.png'),
  ic_dove_wardrobe_bg: require('../assets/icons/ic_dove_wardrobe_bg/base/ic_dove_wardrobe_bg.png'),
  ic_dove_play_bg: require('../assets/icons/ic_dove_play_bg/base/ic_dove_play_bg.png'),
  icDoveLevelBg: require('../assets/icons/ic_dove_level_bg/base/ic_dove_level_bg.png'),
  icDoveDone: require('../assets/icons/ic_dove_done/base/ic_dove_done.png'),
};

type AllIcons = typeof icons & typeof moreIcons;

/** The handle of a packaged picture: a source for image controls, nothing to look into. */
export type PackagedImage = ImageRequireSource;
export type IconKey = Exclude<keyof AllIcons, 'icLoyaltyMascot'>;
export type LoyaltyLevel = keyof AllIcons['icLoyaltyMascot'];

/** All icons, once the start is over: see withPictures.ts. */
export const BaseIcons = icons as unknown as Readonly<
  Record<IconKey, PackagedImage> & { icLoyaltyMascot: Readonly<Record<LoyaltyLevel, PackagedImage>> }
>;
