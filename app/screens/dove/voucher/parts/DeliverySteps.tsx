import { StyleSheet, View } from 'react-native';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

const ROW = 40;

/** How far a parcel has come. */
export default function DeliverySteps({ steps }: { steps: [title: string, marked: boolean][] }) {
  const { colors } = useAppTheme();
  return (
    <>
      <SectionTitle>Tình trạng vận chuyển:</SectionTitle>
      <View>
        <View style={[styles.line, { height: (steps.length - 1) * ROW, backgroundColor: colors.primary }]} />
        {steps.map(([title, marked]) => (
          <View key={title} accessible aria-current={marked ? 'step' : undefined} style={styles.row}>
            <View style={[styles.ring, { borderColor: colors.primary }]}>
              {marked && <View style={[styles.dot, { backgroundColor: colors.secondary1 }]} />}
            </View>
            <AppText kind={marked ? 'titleS14' : 'primary'} color={marked ? undefined : 'secondaryText'}>
              {title}
            </AppText>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { height: ROW, flexDirection: 'row', alignItems: 'center', gap: 10 },
  line: { position: 'absolute', left: 9, top: ROW / 2, width: 2 },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
