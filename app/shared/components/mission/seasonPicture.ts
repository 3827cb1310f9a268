import type { ImageStyle } from 'react-native';
import { Const, IS_ROOMY } from '@/constants/Const';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;

/** A season's pictures are drawn 390 by 844. */
export const SCALE = W / 390;
/** So much of them has no room on a short phone. */
export const CUT = Math.max(0, 844 * SCALE - H);

/** Lies a picture so that a short phone cuts `by` points above, and the rest below. */
export const cutAbove = (by = CUT) =>
  CUT ? { top: -Math.min(CUT, Math.max(0, by)), height: H + CUT } : undefined;

/** Where a stage stands high in its picture, tall phones come nearer: it is larger there, and lower. */
export const NEAR = IS_ROOMY ? 1.2 : 1;
export const nearer: Pick<ImageStyle, 'transform' | 'transformOrigin'> | undefined = IS_ROOMY
  ? { transformOrigin: 'top', transform: [{ scale: NEAR }] }
  : undefined;

/** What stays free below the buttons that stand on such a picture: where it is cut, they keep off the stage. */
export const footOf = (bottom: number) => (CUT ? bottom + 8 : Math.max(bottom, 16) + 20);
