import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

const RATIO = 390 / 300;
/** Below this the digits can't be read. */
const LEAST = 140;
/** Wider, it would outdo the form above. */
const WIDEST = 330;
const DIGITS = 12;
const GROUP = 4;

/** The card itself, in the room that the form leaves free: each digit that is typed is scratched free on it. */
export default function ScratchCardPicture({ code }: { code?: string | null }) {
  const { icons, images } = useAppTheme();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const width = Math.min(WIDEST, room.width, room.height * RATIO);
  const height = width / RATIO;
  const unit = width / 390;
  const digits = String(code ?? '')
    .replace(/\D/g, '')
    .slice(-DIGITS);
  return (
    <View
      aria-hidden
      style={styles.room}
      onLayout={({ nativeEvent: { layout } }) =>
        setRoom((was) =>
          was.width === layout.width && was.height === layout.height
            ? was
            : { width: layout.width, height: layout.height },
        )
      }
    >
      {height >= LEAST && (
        <View style={{ width, height }}>
          <Image source={images.img_quiet_scratch_card} resizeMode="contain" style={{ width, height }} />
          <View
            style={[styles.field, { left: 58 * unit, right: 58 * unit, top: 205 * unit, height: 44 * unit }]}
          >
            {Array.from({ length: DIGITS }, (_, i) => (
              <View
                key={i}
                style={[
                  styles.digit,
                  { borderRadius: 5 * unit },
                  i > 0 && { marginLeft: (i % GROUP ? 3 : 12) * unit },
                  i >= digits.length && styles.foil,
                ]}
              >
                <AppText
                  kind="titleS18"
                  color="primaryDarkBg"
                  style={{ fontSize: 22 * unit, lineHeight: 30 * unit }}
                >
                  {digits[i]}
                </AppText>
              </View>
            ))}
          </View>
          <Image
            source={icons.icCoin}
            style={[
              styles.coin,
              {
                width: 46 * unit,
                height: 46 * unit,
                top: 222 * unit,
                left: (58 + (274 / DIGITS) * Math.min(digits.length + 0.4, DIGITS - 0.5)) * unit,
              },
            ]}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: {
    flex: 1,
    minHeight: 0,
    marginTop: 26,
    marginHorizontal: -20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  field: { position: 'absolute', flexDirection: 'row', alignItems: 'stretch' },
  digit: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  foil: { backgroundColor: '#C3D3EC' },
  coin: { position: 'absolute' },
});
