import { Const } from '@/constants/Const';
import { share } from '@/platform/share';

/** Places of an iPhone that no friend would see it in. */
const PRIVATE_TARGETS = [
  'com.apple.UIKit.activity.CopyToPasteboard',
  'com.apple.sharing.quick-note',
  'com.google.GoogleMobile.SearchOnGoogleActionExtension',
  'com.google.chrome.ios.OpenExtension',
  'pinterest.ActionExtension',
  'com.apple.UIKit.activity.AddToReadingList',
  'com.apple.UIKit.activity.AirDrop',
  'com.apple.UIKit.activity.Message',
];

/** Lets the user tell friends where to get the app. */
export const inviteToVelkor = () =>
  void share
    .text({
      message: `Cài đặt Velkor ngay để nhận ngập tràn ưu đãi. Tải ngay tại đây: ${Const.downloadLink}`,
      title: 'Tham gia vũ trụ Velkor ngay',
      exclude: PRIVATE_TARGETS,
    })
    .catch(() => {});
