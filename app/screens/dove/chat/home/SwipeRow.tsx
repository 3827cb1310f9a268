import { useRef, useState, type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/Swipeable';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import { ROW_BLEED } from '@/shared/components/chat/PersonRow';
import AppText from '@/shared/components/text/AppText';
import { Colors } from '@/theme/Colors';
import { face } from '@/theme/Font';
import { elapsed } from '@/utils/elapsed';

const WIDTH = 104;
/** Of the list. */
const MARGIN = 20;
/**
 * How far a row's ground reaches into the margin: on narrow phones groups' names need its whole width. What stands above
 * and below the rows ends with them.
 */
export const ROW_REACH = Const.fullScreenWidth < 400 ? ROW_BLEED : 0;

/** The row that lies open, if any: another one closes it. */
let open: Swipeable | null = null;

/** In a browser a swipe ends with a click on the row: within this time it is none (ms). */
const ECHO = 300;
let movedAt = -Infinity;
export const wasSwiped = () => elapsed() - movedAt < ECHO;

interface Props {
  icon: number;
  title: string;
  /** Gets the function that closes the row. */
  onPress: (close: () => void) => void;
  children: ReactNode;
}

/** A row that moves aside and shows what can be done with it. */
export default function SwipeRow({ icon, title, onPress, children }: Props) {
  const row = useRef<Swipeable>(null);
  // A closed row hides its button from screen readers and keyboards, too.
  const [isShown, setShown] = useState(false);
  const action = () => (
    <View style={styles.place}>
      {isShown && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={title}
          style={styles.action}
          onPress={() => onPress(() => row.current?.close())}
        >
          <Image source={icon} style={styles.icon} />
          <AppText kind="secondary18" color="#FFFFFF" center style={styles.title}>
            {title}
          </AppText>
        </TouchableOpacity>
      )}
    </View>
  );
  return (
    <Swipeable
      ref={row}
      friction={1}
      rightThreshold={WIDTH / 2}
      overshootRight={false}
      useNativeAnimations={nativeDriver}
      renderRightActions={action}
      containerStyle={styles.container}
      childrenContainerStyle={styles.row}
      onSwipeableOpenStartDrag={() => setShown(true)}
      onSwipeableWillClose={() => {
        movedAt = elapsed();
      }}
      onSwipeableWillOpen={() => {
        movedAt = elapsed();
        if (open !== row.current) open?.close();
        open = row.current;
      }}
      onSwipeableClose={() => {
        setShown(false);
        if (open === row.current) open = null;
      }}
    >
      {children}
    </Swipeable>
  );
}

const styles = StyleSheet.create({
  // The gap to the next row. A row's ground ends where search field and assistant do, and moves aside off the screen.
  container: { paddingBottom: 8, marginLeft: -MARGIN, marginRight: -ROW_REACH },
  row: { paddingLeft: MARGIN + ROW_BLEED - ROW_REACH, paddingRight: ROW_BLEED },
  place: { width: WIDTH + ROW_REACH, paddingLeft: ROW_BLEED, paddingRight: ROW_REACH, paddingBottom: 8 },
  action: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: 16,
    backgroundColor: Colors.fireEngineRed,
  },
  icon: { width: 20, height: 20, tintColor: '#FFFFFF' },
  title: { ...face('semiBold') },
});
