import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import StreetMap from '@/platform/map';
import type { StoreInfo } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';
import { convertDMS, isPlaced, openInMap, regionOf } from './coordinates';

const ARRIVE = 750;
const ZOOM = 250;

/** Where a shop or a machine is: it can be looked at from near and far, and in the phone's own map. */
export default function StoreMap({ store }: { store: Partial<StoreInfo> }) {
  const { colors } = useAppTheme();
  const [view, setView] = useState(() => ({ region: regionOf(store), duration: ARRIVE }));
  const { latitude, longitude } = store;
  // Only another place moves the map: its card may get a new record for the same one.
  useEffect(
    () => setView({ region: regionOf({ latitude, longitude }), duration: ARRIVE }),
    [latitude, longitude],
  );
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
          {button('-', 'Thu nhỏ', 2)}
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
