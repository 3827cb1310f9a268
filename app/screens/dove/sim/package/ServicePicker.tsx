import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { ServiceRecord } from '@/services/api/SubscriberApi';
import CardView from '@/shared/components/cards/CardView';
import AppText from '@/shared/components/text/AppText';
import { amountText } from '@/utils/priceText';
import { chosenItem } from './numberOffer';
import { face } from '@/theme/Font';

interface Props {
  service: ServiceRecord;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Of the price. */
  titleColor?: string | null;
}

/** An add-on with the price that is chosen for it. */
export default function ServicePicker({ service, onPress, style, titleColor }: Props) {
  const item = chosenItem(service) ?? service.packageItems?.[0];
  return (
    <CardView
      title={service.title}
      titleStyle={styles.title}
      thumbnail={service.thumb ? { uri: service.thumb } : undefined}
      selectTitle={service.tags}
      selectTitleStyle={styles.tags}
      style={[styles.card, style]}
      onPress={onPress}
      description={
        item && (
          <View style={styles.price}>
            <AppText
              kind="titleS24"
              color="primaryShadow"
              style={titleColor ? { color: titleColor } : undefined}
            >
              {amountText(item.price)}
            </AppText>
            {item.efficiency_text ? <AppText kind="titleS14">{`| ${item.efficiency_text}`}</AppText> : null}
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, backgroundColor: 'transparent', boxShadow: 'none', elevation: 0, shadowOpacity: 0 },
  // The tick box stands beside it.
  title: { marginRight: 26 },
  tags: { ...face('medium'), flexShrink: 1 },
  price: { flexDirection: 'row', alignItems: 'baseline', flexWrap: 'wrap', columnGap: 5 },
});
