import { useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  source: ImageSourcePropType;
  /** Its width by its height. */
  ratio: number;
  /** The least height that it is shown in; without it, the one that it has at the full width. */
  least?: number;
  /** How far it reaches over the content's sides and foot, out to the page's edge. */
  bleed?: number;
  /** What the content keeps free for the phone's home bar: the picture's ground goes on below it. */
  inset?: number;
  /** In the middle of that room: for a scene, which needs no ground. */
  middle?: boolean;
}

/** Pages that are free from their middle down get more of a picture: the whole planet, the street with Pako on it. */
const TALL = 390 / 330;
/** Air above the planet, at least; the street has its own sky. */
const AIR = 40;
/** The planet leaves so much of its room free on every side: it must not outshine the few rows above it. */
const CALM = 0.13;
/** Above and below a scene together. */
const GAP = 16;

/**
 * A quiet picture in the room that a page's last lines leave free, down to its foot. Where it doesn't fit whole it
 * stays away: half a picture looks like a fault. Its page's content has to grow (`flexGrow: 1`).
 */
export default function FootPicture({ source, ratio, least, bleed = 0, inset = 0, middle = false }: Props) {
  const { images } = useAppTheme();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const width = room.width + 2 * bleed;
  const whole = width / ratio;
  const isWorld = source === images.img_quiet_planet;
  const free = room.height - (isWorld ? AIR : 0) - width / TALL;
  const tall = isWorld
    ? images.img_quiet_world
    : source === images.img_dove_delivery
      ? images.img_dove_delivery_tall
      : source === images.img_quiet_letter && images.img_quiet_letter_tall;
  const height = Math.min(whole, room.height - (middle ? GAP : 0));
  const fits = room.width > 0 && height >= Math.min(whole, least ?? whole) - 1;
  return (
    <View
      style={[styles.room, { marginBottom: -bleed - inset }]}
      onLayout={({ nativeEvent }) => {
        const { width, height: free } = nativeEvent.layout;
        setRoom((was) => (was.width === width && was.height === free ? was : { width, height: free }));
      }}
    >
      {tall && width > 0 && free >= 0 ? (
        <Image
          source={tall}
          resizeMode="contain"
          // The planet floats, the street lies on the ground.
          style={[
            styles.picture,
            isWorld
              ? {
                  bottom: free * 0.4 + (width / TALL) * CALM,
                  width: width * (1 - 2 * CALM),
                  height: (width / TALL) * (1 - 2 * CALM),
                }
              : { bottom: middle ? free / 2 : 0, width, height: width / TALL },
          ]}
        />
      ) : fits ? (
        <Image
          source={source}
          resizeMode="contain"
          style={[
            styles.picture,
            { height, width: height * ratio, bottom: middle ? (room.height - height) / 2 : 0 },
          ]}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, minHeight: 0, alignItems: 'center' },
  picture: { position: 'absolute' },
});
