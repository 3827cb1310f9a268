import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import StreetMap from '@/platform/map';
import type { StoreInfo } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';
import { convertDMS, isPlaced, openInMap, regionOf } from './coordinates';

const ARRIVE = 750;
const ZOOM = 250;

/** Where a shop is: it can be looked at from near and far, and in the phone's own map. */
export default function StoreMap({ store }: { store: StoreInfo }) {
  const { colors } = useAppTheme();
  const [view, setView] = useState(() => ({ region: regionOf(store), duration: ARRIVE }));
  useEffect(() => setView({ region: regionOf(store), duration: ARRIVE }), [store]);
  const placed = isPlaced(store);
  const zoom = (factor: number) =>
    setView(({ region }) => ({
      region: {
        ...region,
        latitudeDelta: region.latitudeDelta * factor,
        longitudeDelta: region.longitudeDelta * factor,
      },
      duration: ZOOM,
    }));
  const button = (sign: string, label: string, factor: number) => (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      style={styles.zoom}
      onPress={() => zoom(factor)}
    >
      <AppText kind="titleS20" color="primaryDarkBg">
        {sign}
      </AppText>
    </TouchableOpacity>
  );
  return (
    <View style={styles.square}>
      <StreetMap
        {...view}
        marker={placed ? store.address : undefined}
        color={colors.primary}
        style={StyleSheet.absoluteFill}
      />
      <TouchableOpacity accessibilityRole="link" style={styles.place} onPress={() => openInMap(store)}>
        {placed && (
          <AppText kind="titleS14" style={styles.words}>
            {convertDMS(store.latitude, store.longitude)}
          </AppText>
        )}
        <AppText kind="titleS14" color="primaryShadow" style={[styles.words, styles.link]}>
          {placed ? 'Xem bản đồ to hơn' : 'Tìm kiếm trên bản đồ'}
        </AppText>
      </TouchableOpacity>
      {placed && (
        <View style={styles.zooms}>
          {button('+', 'Phóng to', 0.5)}
          {button('−', 'Thu nhỏ', 2)}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  square: { width: '100%', aspectRatio: 1 },
  place: {
    position: 'absolute',
    top: 10,
    left: 10,
    borderRadius: 10,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: 'white',
    boxShadow: '0 2px 6px rgba(20,24,126,0.15)',
  },
  words: { fontSize: 12, lineHeight: 18 },
  link: { textDecorationLine: 'underline' },
  zooms: { position: 'absolute', top: 10, right: 10, gap: 10 },
  zoom: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: '0 2px 6px rgba(20,24,126,0.2)',
  },
});
