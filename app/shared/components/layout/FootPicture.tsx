import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppTheme } from '@/theme/useAppTheme';

interface Picture {
  image: string;
  /** Its width by its height. */
  ratio: number;
  /** The least height that it is shown in; without it, the one that it has at the full width. */
  least?: number;
  /** Stands in the middle of the room, clear of the page's sides: a scene, which needs no ground. */
  middle?: boolean;
  /** What pages that are free from their middle down show in its place. */
  tall?: string;
  /** Of that one. */
  tallRatio?: number;
}

const STEP = { ratio: 300 / 176, least: 84, middle: true };

const ERRAND = { ratio: 390 / 232, least: 120, middle: true };

const PICTURES = {
  /** Passwords. */
  key: { image: 'img_foot_key', ...ERRAND },
  /** Settings. */
  spanner: { image: 'img_foot_spanner', ...ERRAND },
  /** Questions, and what something costs. */
  headset: { image: 'img_foot_headset', ...ERRAND },
  /** Orders, and gifts on their way. */
  parcel: { image: 'img_foot_parcel', ...ERRAND },
  /** The account. */
  passport: { image: 'img_foot_passport', ...ERRAND },
  street: { image: 'img_dove_delivery', ratio: 390 / 200, tall: 'img_dove_delivery_tall' },
  letter: {
    image: 'img_quiet_letter',
    ratio: 390 / 210,
    least: 120,
    middle: true,
    tall: 'img_quiet_letter_tall',
  },
  fire: { image: 'img_quiet_fire', ratio: 390 / 210 },
  reader: { image: 'img_quiet_reader', ratio: 390 / 210 },
  summit: { image: 'img_viz2025_foot', ratio: 390 / 170 },
  welcome: {
    image: 'img_viz2025_welcome_low',
    ratio: 390 / 180,
    tall: 'viz2025_home_bgr_bottom',
    tallRatio: 390 / 284,
  },
  coupons: { image: 'img_coupon_machine', ratio: 390 / 254 },
  showCard: { image: 'img_dove_show_card', ratio: 350 / 240, least: 110, middle: true },
  showGift: { image: 'img_dove_show_gift', ratio: 350 / 240, least: 100, middle: true },
  videoCall: { image: 'img_dove_video_call', ratio: 350 / 240, least: 100, middle: true },
  sign: { image: 'img_dove_sign', ratio: 350 / 240, least: 120, middle: true },
  changePackage: { image: 'img_game_reg_package', ...STEP },
  packageChanged: { image: 'img_game_reg_package_success', ...STEP },
  packageKept: { image: 'img_game_reg_package_fail', ...STEP },
  packageLacking: { image: 'img_game_reg_package_fail_1', ...STEP },
} satisfies Record<string, Picture>;

export type FootPictureName = keyof typeof PICTURES;

interface Props {
  name?: FootPictureName | null | false;
  /** A bar stands between the page and the phone's own. */
  aboveBar?: boolean;
}

/** What every page keeps free below its last line. */
export const PAGE_END = 20;
/** Pages that are free from their middle down get more of a picture: the street with Pako on it. */
const TALL = 390 / 330;
/** Above and below a scene together. */
const GAP = 16;

/**
 * The end of a page: it keeps the last line clear of the phone's own bar, and shows a quiet picture in the room that a
 * short page leaves free. Where that doesn't fit whole it stays away: half a picture looks like a fault. The page's
 * content has to grow (`flexGrow: 1`) and to have no lower padding of its own; `ScrollPage` sees to both.
 */
export default function FootPicture({ name, aboveBar = false }: Props) {
  const images = useAppTheme().images as Record<string, number>;
  const { bottom } = useSafeAreaInsets();
  const { width: page } = useWindowDimensions();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  /** What the phone's own bar takes: a ground goes on below it, but nothing that one looks at. */
  const bar = aboveBar ? 0 : bottom;
  const draw = ({ image, ratio, least, middle, tall, tallRatio = TALL }: Picture) => {
    const [width, foot] = middle ? [room.width, bar] : [page, 0];
    const high = room.height - foot;
    const free = high - width / tallRatio;
    if (tall && free >= 0) {
      const place = { bottom: foot + (middle ? free / 2 : 0), width, height: width / tallRatio };
      return <Image source={images[tall]} resizeMode="contain" style={[styles.picture, place]} />;
    }
    const whole = width / ratio;
    const height = Math.min(whole, high - (middle ? GAP : 0));
    if (height < Math.min(whole, least ? least + bar - foot : whole) - 1) return null;
    const place = { bottom: foot + (middle ? (high - height) / 2 : 0), height, width: height * ratio };
    return <Image source={images[image]} resizeMode="contain" style={[styles.picture, place]} />;
  };
  return (
    <View
      style={[styles.room, { flexGrow: name ? 1 : 0, minHeight: PAGE_END + bar }]}
      onLayout={({ nativeEvent }) => {
        const { width, height } = nativeEvent.layout;
        setRoom((was) => (was.width === width && was.height === height ? was : { width, height }));
      }}
    >
      {name && room.width > 0 && draw(PICTURES[name])}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { alignItems: 'center' },
  picture: { position: 'absolute' },
});
