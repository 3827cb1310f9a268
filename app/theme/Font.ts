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
