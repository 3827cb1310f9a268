import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { lazyPart } from '../layout/lazyPart';
import { indicatorRef, IndicatorType, type IndicatorLook } from './GlobalIndicator';

const CircleGradientIndicator = lazyPart(
  () => import('./CircleGradientIndicator'),
  () => <ActivityIndicator size="large" color={Colors.white} />,
);

function ActivityIndicatorCustom({ text }: { text: string }) {
  const themeName = useThemeName();
  return (
    <View style={styles.box}>
      <ActivityIndicator size="large" color={Colors.primary(themeName)} accessibilityLabel="Đang tải" />
      {text ? <Text style={[Styles.Text.primary(themeName), styles.text]}>{text}</Text> : null}
    </View>
  );
}

/** The host of the busy indicator: it covers the screen and swallows every tap. */
export default function GlobalIndicatorComponent() {
  const forceClose = useAppSelector((state) => state.modal.forceClose.indicator);
  const [text, setText] = useState('');
  const [type, setType] = useState<IndicatorLook>(IndicatorType.Normal);
  const latest = useRef(forceClose);
  latest.current = forceClose;
  if (forceClose && text) setText('');

  useEffect(() => {
    indicatorRef.current = {
      show(next, look) {
        setType(look);
        if (!latest.current) setText(next);
      },
      hide: () => setText(''),
    };
    return () => {
      indicatorRef.current = null;
    };
  }, []);

  const isCircle = type !== IndicatorType.Normal;
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="none"
      visible={text !== ''}
      onRequestClose={() => {}}
    >
      <Pressable accessible={false} style={[styles.screen, isCircle && styles.dimmed]}>
        {isCircle ? <CircleGradientIndicator text={text} /> : <ActivityIndicatorCustom text={text} />}
      </Pressable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    zIndex: 9999,
    alignItems: 'center',
    justifyContent: 'center',
    cursor: 'auto' as 'pointer',
  },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.5)' },
  box: {
    maxWidth: 200,
    maxHeight: 120,
    paddingHorizontal: 24,
    paddingVertical: 20,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  text: { fontSize: 15, marginTop: 8 },
});
