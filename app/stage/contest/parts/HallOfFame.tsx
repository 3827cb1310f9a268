import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import AppText from '@/shared/components/text/AppText';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

export interface HallOfFameProps {
  /** Address of the week's picture. */
  background: string;
  startTime: string;
  endTime: string;
  /** How many leaders the week honours. */
  top: number;
  width: number;
  /** Nothing is asked while false. */
  isFocused: boolean;
  /** The week's place in the caller's list. */
  index: number;
}

interface Props extends Pick<HallOfFameProps, 'background' | 'width' | 'index'> {
  /** Where the content begins, as a share of the width, and how high it is, as a share of the picture's height. */
  place: { from: number; height: number };
  /** The ranking that belongs to it. */
  tabIndex: number;
  children: ReactNode;
}

/** One week's honours on their picture, with the way to the ranking below them. */
export default function HallOfFame({ background, width, index, place, tabIndex, children }: Props) {
  const [height, setHeight] = useState(0);
  return (
    <View style={{ width }}>
      <ErrorableImage source={{ uri: background }} width={width} onHeightChange={setHeight} />
      <View style={[styles.content, { top: width * place.from, minHeight: height * place.height }]}>
        <View style={styles.middle}>{children}</View>
        <TouchableOpacity
          accessibilityRole="link"
          hitSlop={10}
          onPress={() => NavigatorUtil.navigate('CommunityRankScreen', { tabIndex, innerTabIndex: index })}
        >
          <AppText color="#FFFFFF" center style={styles.link}>
            Bảng xếp hạng
          </AppText>
        </TouchableOpacity>
      </View>
    </View>
  );
}

/** Says that the gifts are still to come. */
export function GivingSoon() {
  const { icons } = useAppTheme();
  return (
    <View style={styles.soon}>
      <AppText kind="titleS14" color="#FFFFFF" center>
        Trả quà sắp diễn ra
      </AppText>
      <Image source={icons.icBts2024SandClock} resizeMode="contain" style={styles.clock} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { position: 'absolute', left: 0, right: 0, paddingTop: 10, paddingBottom: 20 },
  middle: { flexGrow: 1, justifyContent: 'space-evenly', gap: 6 },
  link: { textDecorationLine: 'underline' },
  soon: {
    alignSelf: 'center',
    paddingLeft: 16,
    paddingRight: 48,
    justifyContent: 'center',
    minHeight: 40,
    borderRadius: 20,
    backgroundColor: 'rgba(16,24,107,0.55)',
  },
  clock: { position: 'absolute', right: 0, top: -8, width: 50, height: 50 },
});
