import { share } from '@/platform/share';

/** Places of an iPhone that no friend would see it in. */
const NOT_FRIENDS = [
  'com.apple.UIKit.activity.CopyToPasteboard',
  'com.apple.sharing.quick-note',
  'com.google.GoogleMobile.SearchOnGoogleActionExtension',
  'com.google.chrome.ios.OpenExtension',
  'pinterest.ActionExtension',
  'com.apple.UIKit.activity.AddToReadingList',
  'com.apple.UIKit.activity.AirDrop',
  'com.apple.UIKit.activity.Message',
];

/** Lets the user tell friends of the app, and says what came of it; null when the phone couldn't ask. */
export const tellFriends = (words: { message: string; url?: string }) =>
  share.text({ ...words, title: 'Tham gia vũ trụ Velkor ngay', exclude: NOT_FRIENDS }).catch(() => null);
