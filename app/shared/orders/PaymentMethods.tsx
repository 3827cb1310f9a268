import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { t } from '@/i18n/i18n';
import { keyboard } from '@/platform/keyboard';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import PaymentMethodRow from '@/shared/components/rows/PaymentMethodRow';
import Remark from '@/shared/components/text/Remark';
import { useConfig } from '@/store/app/selectors';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { isUrl } from '@/utils/isUrl';
import { priceText } from '@/utils/priceText';
import { wholeAmount } from '@/utils/wholeAmount';
import { CASH, readOffers } from './readOffers';
import type { WayToPay } from './wayToPay';

interface Props {
  title?: string;
  icon?: ImageSourcePropType;
  way: WayToPay;
  /** Another one can't be chosen now. */
  isFrozen: boolean;
  onChange: (method: string) => void;
}

/** The ways to pay that the shop offers, and the one that counts. */
export default function PaymentMethods({ title, icon, way, isFrozen, onChange }: Props) {
  const { icons } = useAppTheme();
  const { online_feeship_discount, hinh_thuc_giao_hang: delivery } = useConfig();
  const saving = wholeAmount(online_feeship_discount);
  const { methods, method, isOpen, takesCash } = way;
  // Cash at the door costs more.
  const saves = takesCash && saving > 0 && readOffers(delivery).ship;
  return (
    <View>
      <SectionTitle icon={icon}>{title ?? t('Payment method')}</SectionTitle>
      <View style={styles.list}>
        {methods.map(({ type, name, image, imageRight, imageBottom }) => (
          <PaymentMethodRow
            key={type}
            title={name || type}
            leftIcon={image && isUrl(image) ? { uri: image } : icons[image as IconName]}
            rightIcon={imageRight ? { uri: imageRight } : undefined}
            bottomIcon={imageBottom ? { uri: imageBottom } : undefined}
            subtitle={saves && type !== CASH ? `Tiết kiệm ${priceText(saving)} phí vận  chuyển` : undefined}
            subtitleStyle={styles.note}
            checked={type === method}
            disabled={isFrozen || (type === CASH && !takesCash)}
            onPress={() => {
              keyboard.dismiss();
              onChange(type);
            }}
          />
        ))}
      </View>
      {isOpen && !method && (
        <Remark>
          {methods.length && !takesCash
            ? 'Thanh toán khi nhận hàng chỉ dành cho SIM vật lý được giao tận nơi. Các cách khác đang tạm ngưng, bạn quay lại sau nhé!'
            : methods.length && !isFrozen
              ? 'Bạn chọn một cách thanh toán nhé!'
              : 'Các cách thanh toán đang tạm ngưng, bạn quay lại sau nhé!'}
        </Remark>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 8 }, note: { color: '#B61A78' } });
