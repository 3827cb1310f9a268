import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { keyboard } from '@/platform/keyboard';
import PictureButton from '@/shared/components/buttons/PictureButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import type { CheckoutForm } from './CheckoutForm';
import type { useVoucher } from './useVoucher';

interface Props {
  form: CheckoutForm;
  voucher: ReturnType<typeof useVoucher>;
  canEdit: boolean;
  change: (part: Partial<CheckoutForm>) => void;
}

/** The voucher's code, which the shop has to agree to. */
export default function VoucherField({ form, voucher, canEdit, change }: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <>
      <SectionTitle
        icon={icons.icPriceTag}
        end={
          voucher.checking ? (
            <ActivityIndicator size="small" color={colors.primary} />
          ) : form.voucher ? (
            <View style={styles.applied}>
              <AppText kind="titleS14" color="#4CD964" style={styles.small}>
                {t('Voucher applied')}
              </AppText>
              {canEdit && (
                <PictureButton
                  label="Bỏ voucher"
                  icon={icons.icCloseWhite}
                  iconStyle={styles.cross}
                  disc={26}
                  hitSlop={10}
                  style={styles.remove}
                  onPress={() => change({ voucher: null })}
                />
              )}
            </View>
          ) : undefined
        }
      >
        {t('Voucher code')}
      </SectionTitle>
      <View style={styles.row}>
        <View style={styles.field}>
          <DoveCustomTextInput
            placeholder={t('Type voucher code')}
            heightInput={44}
            editable={canEdit}
            value={form.voucherCode}
            onChangeText={(voucherCode) => change({ voucherCode })}
            onClear={() => change({ voucherCode: '', voucher: null })}
          />
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          disabled={!canEdit}
          hitSlop={12}
          style={!canEdit && styles.off}
          onPress={() => {
            keyboard.dismiss();
            void voucher.apply();
          }}
        >
          <AppText kind="titleS14" color="primaryShadow">
            Áp dụng
          </AppText>
        </TouchableOpacity>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  applied: { borderRadius: 13, flexDirection: 'row', backgroundColor: '#0A0D3C' },
  small: { marginHorizontal: 12, marginVertical: 4, fontSize: 13, lineHeight: 18 },
  remove: { marginLeft: -10 },
  cross: { width: 12, height: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  field: { flex: 1 },
  off: { opacity: 0.5 },
});
