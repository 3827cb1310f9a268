import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { t } from '@/i18n/i18n';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import PaymentMethodRow from '@/shared/components/rows/PaymentMethodRow';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { isUrl } from '@/utils/isUrl';
import { CASH, type PaymentMethodOption } from './readOffers';

interface Props {
  title?: string;
  icon?: ImageSourcePropType;
  methods: PaymentMethodOption[];
  chosen: string;
  /** Ways that can't be chosen now. */
  isOff: (method: string) => boolean;
  /** What those save who pay at once. */
  note?: string;
  onChange: (method: string) => void;
}

/** The ways to pay that the configuration offers. */
export default function PaymentMethods({ title, icon, methods, chosen, isOff, note, onChange }: Props) {
  const { icons } = useAppTheme();
  return (
    <View>
      <SectionTitle icon={icon}>{title ?? t('Payment method')}</SectionTitle>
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
            disabled={isOff(type)}
            onPress={() => onChange(type)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 8 }, note: { color: '#B61A78' } });
