import { rowsOf } from '@/services/http/rowsOf';
import { parsed } from '@/utils/parsed';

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
  // One odd entry must not keep everybody from logging in.
  return rowsOf<OnboardingButton>(parsed(value), 'bgImage');
}
