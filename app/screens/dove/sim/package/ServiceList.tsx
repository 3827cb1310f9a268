import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import type { ServiceRecord } from '@/services/api/SubscriberApi';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import ServicePicker from './ServicePicker';

interface Props {
  services: ServiceRecord[];
  chosen: ServiceRecord[];
  onToggle: (service: ServiceRecord) => void;
}

const WIDTH = 180;
const GAP = 16;
/** After the cards have been laid out. */
const PAUSE = 250;

/** The add-ons side by side; the first one that the shop proposes stands in the middle. */
export default function ServiceList({ services, chosen, onToggle }: Props) {
  const { colors } = useAppTheme();
  const list = useRef<FlatList>(null);
  useEffect(() => {
    const proposed = services.findIndex((service) => service.default);
    if (proposed < 0) return;
    const offset = proposed * (WIDTH + GAP) - ((Const.fullScreenWidth - WIDTH) / 2 - GAP);
    const timer = setTimeout(
      () => list.current?.scrollToOffset({ offset: Math.max(0, offset), animated: true }),
      PAUSE,
    );
    return () => clearTimeout(timer);
  }, [services]);

  return (
    <FlatList
      ref={list}
      horizontal
      data={services}
      extraData={chosen}
      keyExtractor={({ id }) => String(id)}
      getItemLayout={(_, index) => ({ length: WIDTH + GAP, offset: index * (WIDTH + GAP), index })}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.row}
      renderItem={({ item }) => {
        const isChosen = chosen.some(({ id }) => sameId(id, item.id));
        return (
          <View
            style={[
              plate(colors, { chosen: isChosen }),
              !isChosen && item.backgroundColor ? { backgroundColor: item.backgroundColor } : null,
              styles.card,
            ]}
          >
            <ServicePicker service={item} titleColor={item.textColor} />
            <CheckBoxText
              label={item.title}
              checked={isChosen}
              style={styles.box}
              onValueChange={() => onToggle(item)}
            />
          </View>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  list: { marginHorizontal: -20 },
  row: { paddingHorizontal: 20, paddingBottom: 6, gap: GAP },
  card: { width: WIDTH, minHeight: 150 },
  box: { position: 'absolute', top: 14, right: 14 },
});
