import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

const RATIO = 390 / 300;
/** On the planet's near side: from its left in hundredths, from its foot, and how wide. */
const CRATERS = [
  [10, 12, 50],
  [45, 0, 32],
  [77, 10, 62],
] as const;
/** With less air above and below the card they would touch it. */
const OPEN = 100;
/** Below this the digits can't be read. */
const LEAST = 140;
/** At the card's sides, where the pale planet behind it is seen. */
const AIR = 8;
const LIGHT = ['#D3ECFF', '#EFE9FF', '#F7F3FF'] as const;
const DIGITS = 12;
const GROUP = 4;
/** Measures in the picture: the digits' row, the air before a digit and before a group, and the field round them. */
const ROW = 274;
const [NEAR, APART] = [3, 12];
const FIELD = { left: 46, top: 196, width: 298, height: 62, radius: 14 };
/** From the field's side to its digits. */
const INSET = (FIELD.width - ROW) / 2;
const DIGIT = (ROW - 2 * APART - (DIGITS - 3) * NEAR) / DIGITS;
const airBefore = (i: number) => (i % GROUP ? NEAR : i && APART);
/** Where the silver begins when so many digits are free. */
const silverFrom = (free: number) => {
  let x = INSET;
  for (let i = 0; i < free; i += 1) x += airBefore(i) + DIGIT;
  return free % GROUP ? x : x + APART / 3;
};
/** On a card that nobody has typed yet. */
const SAMPLE = '5208';
const SILVER = ['#B9C4D8', '#E9EEF6', '#C3CDDF', '#DDE4F0', '#AFBBD2'] as const;
const FROM = { x: 0, y: 0 };
const TO = { x: 1, y: 0 };
/** The coin leaves no straight edge: where its three strokes end, and where the whole silver begins. */
const STROKES = [5, 0, 8];
const EDGE = 20;

/** The card itself, in the room that the form leaves free: each digit that is typed is scratched free on it. */
export default function ScratchCardPicture({ code }: { code?: string | null }) {
  const { icons, images } = useAppTheme();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const width = Math.min(room.width - 2 * AIR, room.height * RATIO);
  const height = width / RATIO;
  const unit = width / 390;
  const typed = String(code ?? '')
    .replace(/\D/g, '')
    .slice(-DIGITS);
  const digits = typed || SAMPLE;
  const silver = silverFrom(digits.length);
  const stroke = FIELD.height / STROKES.length;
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
        <View style={styles.sky}>
          <LinearGradient
            colors={LIGHT}
            style={[
              styles.planet,
              { top: room.height * 0.3, left: room.width * -0.3, width: room.width * 1.6 },
            ]}
          />
          {room.height - height > OPEN &&
            CRATERS.map(([left, bottom, size]) => (
              <View
                key={left}
                style={[styles.crater, { left: `${left}%`, bottom, width: size, height: size }]}
              />
            ))}
        </View>
      )}
      {height >= LEAST && (
        <View style={{ width, height }}>
          <Image source={images.img_quiet_scratch_card} resizeMode="contain" style={{ width, height }} />
          <View
            style={[
              styles.field,
              {
                left: FIELD.left * unit,
                top: FIELD.top * unit,
                width: FIELD.width * unit,
                height: FIELD.height * unit,
                borderRadius: FIELD.radius * unit,
                paddingLeft: INSET * unit,
              },
            ]}
          >
            {digits.split('').map((digit, i) => (
              <AppText
                key={i}
                center
                kind="titleS18"
                color={typed ? 'primaryDarkBg' : '#8FA0C4'}
                style={{
                  width: DIGIT * unit,
                  marginLeft: airBefore(i) * unit,
                  fontSize: 24 * unit,
                  lineHeight: 32 * unit,
                }}
              >
                {digit}
              </AppText>
            ))}
            {digits.length < DIGITS && (
              <>
                <LinearGradient
                  colors={SILVER}
                  start={FROM}
                  end={TO}
                  style={[styles.silver, styles.strip, { left: (silver + EDGE) * unit }]}
                />
                {STROKES.map((reach, i) => (
                  <View
                    key={i}
                    style={[
                      styles.silver,
                      {
                        left: (silver + reach) * unit,
                        top: i * stroke * unit,
                        width: (EDGE - reach + 1) * unit,
                        height: (stroke + 0.5) * unit,
                        borderTopLeftRadius: (stroke / 2) * unit,
                        borderBottomLeftRadius: (stroke / 2) * unit,
                        backgroundColor: SILVER[0],
                      },
                    ]}
                  />
                ))}
              </>
            )}
          </View>
          {digits.length < DIGITS && (
            <Image
              source={icons.icCoin}
              style={[
                styles.coin,
                {
                  width: 46 * unit,
                  height: 46 * unit,
                  top: 226 * unit,
                  left: (FIELD.left + silver - 12) * unit,
                },
              ]}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: {
    flex: 1,
    minHeight: 0,
    marginHorizontal: -20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Down to the bar below the page.
  sky: { position: 'absolute', top: 0, bottom: -44, left: 0, right: 0, overflow: 'hidden' },
  planet: { position: 'absolute', aspectRatio: 1, borderRadius: 9999 },
  crater: {
    position: 'absolute',
    borderRadius: 40,
    backgroundColor: '#DDDFFB',
    transform: [{ scaleY: 0.36 }],
  },
  field: { position: 'absolute', flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  silver: { position: 'absolute' },
  strip: { top: 0, right: 0, bottom: 0 },
  coin: { position: 'absolute' },
});
