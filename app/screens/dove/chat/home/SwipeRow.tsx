import { useRef, type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/Swipeable';
import { nativeDriver } from '@/platform/animation';
import AppText from '@/shared/components/text/AppText';
import { Colors } from '@/theme/Colors';

const WIDTH = 104;

/** The row that lies open, if any: another one closes it. */
let open: Swipeable | null = null;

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
  const action = () => (
    <View style={styles.place}>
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
      onSwipeableWillOpen={() => {
        if (open !== row.current) open?.close();
        open = row.current;
      }}
      onSwipeableClose={() => {
        if (open === row.current) open = null;
      }}
    >
      {children}
    </Swipeable>
  );
}

const styles = StyleSheet.create({
  place: { width: WIDTH, paddingLeft: 8 },
  action: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: 16,
    backgroundColor: Colors.fireEngineRed,
  },
  icon: { width: 20, height: 20, tintColor: '#FFFFFF' },
  title: { fontWeight: '600' },
});
