import { rowsOf } from '@/services/http/rowsOf';
import { isJSONStringified } from '@/utils/isJSONStringified';

/** A banner that the configuration puts under the login form. */
export interface OnboardingButton {
  bgImage: string;
  type: 'deeplink' | 'popup';
  deeplink?: string;
  popupBanner?: string;
  shadowColor?: string;
}

/** The configured banners, which come as a list or as the JSON text of one. */
export function onboardingButtonsOf(value: unknown): OnboardingButton[] {
  const list: unknown = isJSONStringified(value) ? JSON.parse(value as string) : value;
  // One odd entry must not keep everybody from logging in.
  return rowsOf<OnboardingButton>(list, 'bgImage');
}
