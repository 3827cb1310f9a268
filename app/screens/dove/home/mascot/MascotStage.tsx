import { memo } from 'react';
import { Animated, ImageBackground, StyleSheet, Text, View } from 'react-native';
import { Const } from '@/constants/Const';
import { signRoom } from '@/platform/signRoom';
import DovePako from '@/shared/components/mascot/DovePako';
import { Styles } from '@/theme/Styles';
import { Colors } from '@/theme/Colors';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import type { HomeLayout } from '../parts/layout';
import { useBubbleText } from './useBubbleText';
import type { useFlinch } from './useFlinch';

interface Props {
  layout: HomeLayout;
  top: number;
  showAwakeTalk: boolean;
  showFullTalk: boolean;
  /** How he feels a touch. */
  touched: ReturnType<typeof useFlinch>['style'];
}

/** The mascot on its stage, with what it says above it. It lies behind the home's controls. */
function MascotStage({ layout, top, touched, ...talk }: Props) {
  const { images } = useAppTheme();
  const themeName = useThemeName();
  const text = useBubbleText(talk);
  return (
    <View pointerEvents="none" style={styles.layer}>
      <Animated.View style={[styles.mascot, layout.mascot, touched]}>
        <DovePako autoPlay loop resizeMode="contain" style={styles.fill} />
      </Animated.View>
      {text ? (
        <ImageBackground
          source={images.img_dove_pako_talk_bts}
          resizeMode="contain"
          style={[styles.bubble, { top: top + 100 }]}
        >
          <Text numberOfLines={1} style={signRoom([Styles.Text.primaryS12(themeName), styles.text])}>
            {text}
          </Text>
        </ImageBackground>
      ) : null}
    </View>
  );
}

export default memo(MascotStage);

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Const.fullScreenWidth,
    height: Const.fullScreenHeight,
  },
  mascot: { position: 'absolute' },
  fill: { top: 0, width: '100%', height: '100%' },
  bubble: { position: 'absolute', alignSelf: 'center', width: 200, height: 42, alignItems: 'center' },
  text: { color: Colors.white, lineHeight: 20, marginTop: 7, paddingHorizontal: 12, textAlign: 'center' },
});
