import { Const } from '@/constants/Const';
import { NEAR } from '@/shared/components/mission/seasonPicture';
import { AppDimensions } from '@/theme/AppDimensions';

const W = Const.fullScreenWidth;
/** Where the season's picture has the ground that the pet stands on, and where a pet's own picture has its feet. */
const GROUND = (416 / 390) * W * NEAR;
const FEET = 0.914;
const [SMALLEST, LARGEST] = [130, W * 0.62 * NEAR];

/** The pet's picture below `above` points of other content, so that its feet touch the ground. */
export function petPlace(safeTop: number, above: number) {
  const free = GROUND - safeTop - AppDimensions.heightHeader - above;
  const size = Math.min(LARGEST, Math.max(SMALLEST, free / FEET));
  return {
    width: size,
    height: size,
    marginTop: Math.max(0, free - size * FEET),
    alignSelf: 'center',
  } as const;
}
