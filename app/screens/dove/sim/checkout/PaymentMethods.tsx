import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import PaymentMethodRow from '@/shared/components/rows/PaymentMethodRow';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { isUrl } from '@/utils/isUrl';
import type { PaymentMethodOption } from './CheckoutForm';
import { CASH } from './pricing';

interface Props {
  methods: PaymentMethodOption[];
  chosen: string;
  /** The shop hands nothing over for cash. */
  noCash: boolean;
  /** An order is being sent: its way to pay is settled. */
  busy: boolean;
  /** What those save who pay at once. */
  note?: string;
  onChange: (method: string) => void;
}

export default function PaymentMethods({ methods, chosen, noCash, busy, note, onChange }: Props) {
  const { icons } = useAppTheme();
  return (
    <View>
      <SectionTitle>{t('Payment method')}</SectionTitle>
      <View style={styles.list}>
        {methods.map(({ type, name, image, imageRight, imageBottom }) => (
          <PaymentMethodRow
            key={type}
            title={name}
            leftIcon={image && isUrl(image) ? { uri: image } : icons[image as IconName]}
            rightIcon={imageRight ? { uri: imageRight } : undefined}
            bottomIcon={imageBottom ? { uri: imageBottom } : undefined}
            subtitle={type === CASH ? undefined : note}
            subtitleStyle={styles.note}
            checked={type === chosen}
            disabled={busy || (type === CASH && noCash)}
            onPress={() => onChange(type)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 10 }, note: { color: '#B61A78' } });
