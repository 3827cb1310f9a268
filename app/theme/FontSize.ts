import { GlobalSettings } from '@/constants/GlobalSettings';

export const FontSize = {
  s_5: 5,
  s_6: 6,
  s_7: 7,
  s_8: 8,
  s_9: 9,
  s_10: 10,
  s_11: 11,
  s_12: 12,
  s_13: 13,
  s_14: 14,
  s_15: 15,
  s_16: 16,
  s_17: 17,
  s_18: 18,
  s_19: 19,
  s_20: 20,
  s_22: 22,
  s_23: 23,
  s_24: 24,
  s_32: 32,
};

GlobalSettings.FontSize = FontSize;
