import { GlobalSettings } from '@/constants/GlobalSettings';

/** The packaged faces. The first five are for reading, the last for names and numbers inside pictures. */
export const Font = {
  light: 'BeVietnamPro-Light',
  regular: 'BeVietnamPro-Regular',
  medium: 'BeVietnamPro-Medium',
  semiBold: 'BeVietnamPro-SemiBold',
  bold: 'BeVietnamPro-Bold',
  GrandstanderSemiBold: 'Grandstander-SemiBold',
};

GlobalSettings.Font = Font;

/** Another face among other words. A weight alone smears the one that is there, but for iPhones. */
export const face = (name: keyof typeof Font) => ({ fontFamily: Font[name], fontWeight: 'normal' }) as const;
