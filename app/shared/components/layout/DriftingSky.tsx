import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useInView } from '@/hooks/useInView';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import Drifting from '@/platform/drift';
import { useAppTheme } from '@/theme/useAppTheme';

/** The phone that scenes are drawn for. */
const DRAWN = { width: 390, height: 844 };

interface Thing {
  what: 'lantern' | 'cloud' | 'glint';
  /** Its middle in the scene. */
  x: number;
  y: number;
  /** Its width. */
  size: number;
  reach: readonly [number, number];
  period: number;
}
const lantern = (x: number, y: number, size: number, period: number): Thing => ({
  what: 'lantern',
  x,
  y,
  size: size * 48,
  reach: [5 * size * (x % 2 ? 1 : -1), -5 * size],
  period,
});
const cloud = (x: number, y: number, size: number, period: number): Thing => ({
  what: 'cloud',
  x,
  y,
  size: size * 90,
  reach: [20 * (x % 2 ? 1 : -1), 0],
  period,
});
const glint = (x: number, y: number, size: number, period: number): Thing => ({
  what: 'glint',
  x,
  y,
  size,
  reach: [8 * (x % 2 ? 1 : -1), 0],
  period,
});

/** Light on water. */
const GLINT = 'rgba(255,255,255,0.45)';

/** What floats in each scene; the scene's own picture leaves it out. */
const SKIES = {
  /** Around Pako's planet, at the login and in the first start's pictures. */
  planet: [
    lantern(33, 238, 1, 29),
    lantern(352, 240, 1.1, 36),
    lantern(70, 150, 0.7, 32),
    lantern(318, 92, 0.6, 39),
    lantern(25, 92, 0.5, 49),
  ],
  /** Above the season's water, behind the home. */
  season: [
    cloud(331, 196, 0.9, 134),
    cloud(186, 232, 0.55, 103),
    glint(131, 411, 26, 31),
    glint(252, 414, 20, 41),
    glint(165, 421, 40, 46),
    glint(237, 428, 32, 26),
    lantern(150, 196, 0.8, 32),
    lantern(287, 250, 0.95, 39),
    lantern(120, 282, 0.65, 29),
    lantern(45, 300, 0.8, 49),
    lantern(352, 290, 0.6, 36),
  ],
} satisfies Record<string, Thing[]>;

interface Props {
  of: keyof typeof SKIES;
  /** Where the scene's own top lies. */
  top?: number;
  /** A scene that covers a place as wide as the phone and so high; without it, the width alone counts. */
  height?: number;
}

/** Lanterns and clouds that drift over a scene, and the light on its water. They rest when nobody sees them. */
function DriftingSky({ of, top = 0, height: covered = 0 }: Props) {
  const { images } = useAppTheme();
  const inView = useInView();
  const still = useReducedMotion();
  const scale = Math.max(Const.fullScreenWidth / DRAWN.width, covered / DRAWN.height);
  const left = (Const.fullScreenWidth - DRAWN.width * scale) / 2;
  const things = useMemo(() => {
    const looks = { lantern: images.img_sky_lantern, cloud: images.img_sky_cloud, glint: GLINT };
    return SKIES[of].map(({ what, x, y, size, reach, period }) => {
      const width = size * scale;
      const height = what === 'glint' ? 2 : what === 'cloud' ? width * 0.45 : width;
      return {
        left: x * scale - width / 2,
        top: y * scale - height / 2,
        width,
        height,
        look: looks[what],
        reach: [reach[0] * scale, reach[1] * scale] as const,
        period,
      };
    });
  }, [of, scale, images]);
  return (
    <View style={[styles.sky, { top, left }]}>
      <Drifting things={things} moving={inView && !still} />
    </View>
  );
}

export default memo(DriftingSky);

const styles = StyleSheet.create({
  sky: { position: 'absolute', height: 0, pointerEvents: 'none' },
});
