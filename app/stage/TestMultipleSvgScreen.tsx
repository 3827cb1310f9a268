import { useState } from 'react';
import { Button, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { Space30 } from '@/shared/components/layout/Space';
import Spine2DView from './parts/Spine2DView';

const THINKING = 'DECISION MAKING';
const WAVING = 'IDDLE1 _ WAVING HI';

/** Tries the mascot's skeleton outside of its own view. */
export default function TestMultipleSvgScreen() {
  const [animation, setAnimation] = useState(THINKING);
  return (
    <View style={styles.screen}>
      <Spine2DView animation={animation} style={styles.player} />
      <Space30 />
      <Button
        title="Change animation"
        onPress={() => setAnimation(animation === THINKING ? WAVING : THINKING)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'orange' },
  player: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Const.fullScreenWidth,
    height: Const.fullScreenHeight,
  },
});
