import { Const } from '@/constants/Const';

/** All answers and the button are to be seen at once: on short phones a quiz takes less room. */
export const SHORT = Const.room < 800;
/** On the shortest, a note over the button needs its place, too. */
export const TIGHT = Const.room < 700;
/** The tallest have room to spare. */
export const ROOMY = Const.room > 880;
