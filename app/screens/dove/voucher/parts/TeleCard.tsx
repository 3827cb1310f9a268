import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import AppText from '@/shared/components/text/AppText';
import Stamp, { type StampKind } from '@/shared/vouchers/Stamp';
import type { TeleVoucher } from '@/store/loyalty/operations';
import ErrorableImage from '@/theme/ErrorableImage';
import { wholeWords } from '@/utils/wholeWords';

interface Props {
  offer: TeleVoucher | undefined;
  stamp?: StampKind | null;
}

const WIDTH = Const.fullScreenWidth - 40;
/** How strong the colour of a row is, from the last one up. */
const SHADES = ['CC', '99', '66', '33', '1A'];

/** Whether words on a row must be white. */
const isDark = (colour: string, shade: string) => {
  const cover = parseInt(shade, 16) / 255;
  const [red, green, blue] = [1, 3, 5].map(
    (at) => parseInt(colour.slice(at, at + 2), 16) * cover + 255 * (1 - cover),
  );
  return 0.3 * red + 0.59 * green + 0.11 * blue < 150;
};

/** A data voucher: its picture and what it gives, each row over the one above. */
export default function TeleCard({ offer, stamp }: Props) {
  const { appBanner, contents, baseColor = '' } = offer?.assets ?? {};
  const rows = Array.isArray(contents) ? contents.filter(Array.isArray) : [];
  const colour = /^#[0-9a-f]{6}$/i.test(baseColor) ? baseColor : null;
  return (
    <View>
      <View style={styles.banner}>
        <ErrorableImage source={appBanner} width={WIDTH} />
        {stamp && <Stamp kind={stamp} width={100} />}
      </View>
      <View style={styles.rows}>
        {rows.map(([label, value], i) => {
          const shade = SHADES[rows.length - 1 - i];
          const ink = colour && shade && isDark(colour, shade) ? '#FFFFFF' : undefined;
          return (
            <View key={i} style={styles.backing}>
              <View style={[styles.row, colour && shade ? { backgroundColor: colour + shade } : null]}>
                <AppText color={ink} style={styles.label}>
                  {typeof label === 'string' ? wholeWords(label) : label}
                </AppText>
                <View style={[styles.line, colour ? { backgroundColor: colour } : null]} />
                <AppText center kind="titleS14" color={ink} style={styles.value}>
                  {value}
                </AppText>
              </View>
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { minHeight: 60, borderRadius: 20, overflow: 'hidden' },
  rows: { gap: 12, marginTop: 14 },
  backing: { borderRadius: 16, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  row: { minHeight: 76, flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  label: { width: '40%', paddingHorizontal: 16 },
  line: { width: 1.5, height: 44 },
  value: { flex: 1, paddingHorizontal: 12, lineHeight: 20 },
});
