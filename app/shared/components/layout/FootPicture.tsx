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
  /** In the middle of that room: for a scene, which needs no ground. */
  middle?: boolean;
}

/** The whole of the planet that rises from a page's foot, for pages that are free from their middle down. */
const WORLD = 390 / 330;
/** Air above it, at least. */
const AIR = 40;
/** Above and below a scene together. */
const GAP = 16;

/**
 * A quiet picture in the room that a page's last lines leave free, down to its foot. Where it doesn't fit whole it
 * stays away: half a picture looks like a fault. Its page's content has to grow (`flexGrow: 1`).
 */
export default function FootPicture({ source, ratio, least, bleed = 0, middle = false }: Props) {
  const { images } = useAppTheme();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const width = room.width + 2 * bleed;
  const whole = width / ratio;
  const free = room.height - AIR - width / WORLD;
  const isWorld = source === images.img_quiet_planet && width > 0 && free >= 0;
  const height = Math.min(whole, room.height - (middle ? GAP : 0));
  const fits = room.width > 0 && height >= Math.min(whole, least ?? whole) - 1;
  return (
    <View
      style={[styles.room, { marginBottom: -bleed }]}
      onLayout={({ nativeEvent }) => {
        const { width, height: free } = nativeEvent.layout;
        setRoom((was) => (was.width === width && was.height === free ? was : { width, height: free }));
      }}
    >
      {isWorld ? (
        <Image
          source={images.img_quiet_world}
          resizeMode="contain"
          style={[styles.picture, { bottom: free * 0.4, width, height: width / WORLD }]}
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
