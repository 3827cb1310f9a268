/*
 * Offers a list of texts in a drop-down. A press on the closed box measures where it stands in the
 * window, and that place opens a transparent modal with the list set against the box. Choosing an
 * entry stores it and closes the list; a tap outside or the system's back action closes it without
 * a change. The choice stays in this component, and no callback reports it.
 */
import { useRef, useState } from 'react';
import { Image, Modal, Pressable, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { colorOr } from '@/theme/AppTheme';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /**
   * Each text is also its row's key and the mark of the chosen row, so the texts must differ from
   * one another.
   */
  data: string[];
  /** Stands in the closed list until something is chosen. */
  hint?: string;
  height?: number;
}

/**
 * Leaves 10 on either side of the screen when centred. A narrower parent still limits the box
 * through `maxWidth`.
 */
const WIDTH = Const.fullScreenWidth - 20;
/**
 * The height of a row, used for both the row's style and the list's height. The two must agree, or
 * the list would cut off its last row or leave a gap.
 */
const ROW = 35;
/**
 * The most rows seen at once; a longer list scrolls.
 */
const MOST = 6;

/** A list that drops down from its closed form. It keeps the choice to itself. */
export default function Selector({ data, hint, height = Const.heightButton }: Props) {
  const { colors, icons } = useAppTheme();
  // The wrapper is marked not collapsable because Android may otherwise drop a view that only lays
  // out, leaving nothing to measure.
  const button = useRef<View>(null);
  // Also tells whether the list is open: null means closed.
  const [place, setPlace] = useState<{ top: number; left: number; width: number } | null>(null);
  const [chosen, setChosen] = useState<string>();
  const borderColor = colorOr(colors, 'borderDropdown', colors.doveSecondaryButtonShadow ?? colors.border);
  // The 4 is the border, 2 above and 2 below. Three entries give 3 * 35 + 4 = 109, and ten give 6
  // * 35 + 4 = 214.
  const listHeight = Math.min(data.length, MOST) * ROW + 4;
  // Measures at every opening, since the box may have moved with scrolling or layout since the
  // last one.
  const open = () =>
    button.current?.measureInWindow((left, y, width) => {
      // Opens downwards unless the list would pass the screen's lower edge. On a screen 800 high,
      // a box 40 high at 700 has its lower edge at 740; a list of 109 would end at 849, so it goes
      // above, at 591. At 300 it would open at 340.
      const below = y + height;
      const top = below + listHeight > Const.fullScreenHeight ? y - listHeight : below;
      setPlace({ top, left, width });
    });
  const close = () => setPlace(null);
  return (
    <>
      <View ref={button} collapsable={false} style={styles.place}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={chosen ?? hint}
          aria-expanded={place !== null}
          style={[styles.closed, { height, borderColor }]}
          onPress={open}
        >
          <Text numberOfLines={1} style={[styles.text, { color: colors.primaryText }]}>
            {chosen ?? hint}
          </Text>
          <Image source={icons.icDropDown} resizeMode="contain" style={styles.arrow} />
        </TouchableOpacity>
      </View>
      <Modal transparent statusBarTranslucent visible={place !== null} onRequestClose={close}>
        <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={close} />
        <ScrollView style={[styles.list, place, { maxHeight: listHeight, borderColor }]}>
          {data.map((one) => (
            <TouchableOpacity
              key={one}
              accessibilityRole="button"
              aria-selected={one === chosen}
              style={styles.row}
              onPress={() => {
                setChosen(one);
                close();
              }}
            >
              <Text
                numberOfLines={1}
                style={[styles.text, { color: one === chosen ? colors.bgrbutton : colors.primaryText }]}
              >
                {one}
              </Text>
            </TouchableOpacity>
          ))}
        </ScrollView>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  place: { width: WIDTH, maxWidth: '100%', alignSelf: 'center' },
  closed: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 2,
    borderRadius: 6,
    paddingHorizontal: 10,
    backgroundColor: 'white',
  },
  text: { flex: 1, fontSize: 14, fontFamily: Font.regular, textAlign: 'left' },
  arrow: { width: 12, height: 7 },
  list: {
    position: 'absolute',
    borderWidth: 2,
    borderRadius: 6,
    backgroundColor: 'white',
  },
  row: { height: ROW, paddingHorizontal: 10, justifyContent: 'center', backgroundColor: '#EFEFEF' },
});
