import type { StyleProp, ViewStyle } from 'react-native';

/** The middle of a map and how much it shows, in degrees. */
export interface MapRegion {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapProps {
  /** The map moves there, over `duration` ms. */
  region: MapRegion;
  duration: number;
  /** A pin in the middle, with this title. */
  marker?: string;
  /** Of the sign that turns while it loads. */
  color: string;
  style?: StyleProp<ViewStyle>;
}
