import { useEffect, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import MapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapProps } from './types';

/** Of this build. Without it iPhones show their own map, and Android none: its library would end the app. */
const key = process.env.EXPO_PUBLIC_MAPS_KEY;

/** A street map that follows its region. */
export default function StreetMap({ region, duration, marker, color, style }: MapProps) {
  const map = useRef<MapView>(null);
  const [start] = useState(region);
  useEffect(() => map.current?.animateToRegion(region, duration), [region, duration]);
  if (!key && Platform.OS === 'android') return <View style={[{ backgroundColor: '#E8EFF7' }, style]} />;
  return (
    <MapView
      ref={map}
      provider={key ? PROVIDER_GOOGLE : undefined}
      mapType="standard"
      initialRegion={start}
      showsBuildings
      showsIndoors
      showsUserLocation
      showsMyLocationButton
      showsScale
      showsCompass={false}
      toolbarEnabled={false}
      zoomControlEnabled={false}
      loadingEnabled
      loadingIndicatorColor={color}
      style={style}
    >
      {marker !== undefined && <Marker coordinate={region} title={marker} />}
    </MapView>
  );
}
