import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useConfig } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import SectionTitle from '../layout/SectionTitle';
import AppText from '../text/AppText';

const UNUSABLE = [
  { icon: 'icDoveBlurred', caption: 'Ảnh CCCD bị mờ' },
  { icon: 'icDoveDark', caption: 'Ảnh CCCD bị tối' },
  { icon: 'icDoveBright', caption: 'Ảnh CCCD bị chói sáng' },
  { icon: 'icDoveLost', caption: 'Ảnh CCCD bị mất góc' },
] as const;

/** How a card is to be photographed, and how not. */
export default function PhotoRules() {
  const { activate_subscriber_note: note } = useConfig();
  return (
    <View>
      <SectionTitle>Chụp ảnh giấy tờ</SectionTitle>
      {typeof note === 'string' && note ? (
        <AppText kind="secondaryS14" style={styles.note}>
          <AppText kind="titleS14" color="primaryShadow">
            {'• Lưu ý: '}
          </AppText>
          {note}
        </AppText>
      ) : null}
      <SectionTitle>Hướng dẫn chụp ảnh hợp lệ</SectionTitle>
      <Examples />
    </View>
  );
}

/** Pictures of a card that nobody can read; `pictures` replaces the usual ones, in their order. */
export function Examples({ pictures }: { pictures?: ImageSourcePropType[] }) {
  const { icons } = useAppTheme();
  return (
    <View style={[styles.examples, pictures && styles.wide]}>
      {UNUSABLE.map(({ icon, caption }, i) => (
        <View key={icon} style={[styles.example, pictures && styles.bare]}>
          <Image
            source={pictures?.[i] ?? icons[icon]}
            resizeMode="contain"
            style={pictures ? styles.full : styles.picture}
          />
          <AppText kind="primaryS12" center style={styles.caption}>
            {caption}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { lineHeight: 20 },
  examples: { flexDirection: 'row', gap: 6 },
  example: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 1,
    borderRadius: 12,
    backgroundColor: '#F1FAFF',
  },
  wide: { gap: 12 },
  bare: { paddingVertical: 0, paddingHorizontal: 0, backgroundColor: 'transparent' },
  full: { width: '100%', height: 'auto', aspectRatio: 88 / 66 },
  picture: { width: 72, height: 55, maxWidth: '100%' },
  caption: { marginTop: 4, lineHeight: 16 },
});
