import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import CashPicker from '@/shared/components/buttons/CashPicker';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import type { useHoroscropeZodiacs } from '@/store/lifestyle/horoscope';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { kinds, Marks, type CardKind } from './Card';

interface Props {
  visible: boolean;
  sign: (typeof Const.zodiacSign)[number] | null;
  day?: ReturnType<typeof useHoroscropeZodiacs>[string];
  onClose: () => void;
}

/** The name of a sign in the user's language, whatever case it comes in. */
const signName = (name: unknown) => {
  const sign = Const.zodiacSign.find((one) => one.name.toLowerCase() === String(name ?? '').toLowerCase());
  return sign ? t(sign.name) : '';
};
const words = (value: unknown) => (typeof value === 'string' ? value : '');

/** All that the stars say of one sign today. */
export default function HoroscopeDetail({ visible, sign, day, onClose }: Props) {
  const { icons } = useAppTheme();
  const { page, sign: goesOn } = useGoesOn({}, { end: 0 });
  const more = (day ?? {}) as Record<string, unknown>;
  const outlook = words(more.damPhanThanhCong);
  const facts = [
    [words(more.mauMayMan), 'Lucky color'],
    [signName(more.saoHopCa), 'Matched zodiac'],
    [words(more.soMayMan), 'Lucky number'],
    [outlook && t(outlook), 'Engage success'],
  ];
  return (
    <BottomSheet visible={visible} title={sign ? t(sign.name) : ''} onClose={onClose}>
      <ScrollView {...page} showsVerticalScrollIndicator={false}>
        {sign && (
          <View style={styles.head}>
            <Image source={icons[`ic${sign.name}` as IconName]} style={styles.sign} />
            <AppText color="secondaryText">{`(${sign.fromDate}-${sign.toDate})`}</AppText>
          </View>
        )}
        {(Object.keys(kinds) as CardKind[]).map((kind) => (
          <View key={kind} style={styles.part}>
            <View style={styles.line}>
              <AppText kind="title">{t(kinds[kind].title)}</AppText>
              <Marks type={kind} point={day?.[kind].point} maxPoint={day?.[kind].maxPoint} size={20} />
            </View>
            {day?.[kind].detail ? <AppText style={styles.text}>{day[kind].detail}</AppText> : null}
          </View>
        ))}
        <View style={styles.facts}>
          {facts.map(([value, label]) => (
            <CashPicker key={label} title={value} subtitle={t(label)} disabled={false} style={styles.fact} />
          ))}
        </View>
      </ScrollView>
      {goesOn}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  sign: { width: 53, height: 53 },
  part: { marginTop: 18 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { marginTop: 4, lineHeight: 21 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 20 },
  fact: { flexBasis: '45%', flexGrow: 1, minHeight: 60 },
});
