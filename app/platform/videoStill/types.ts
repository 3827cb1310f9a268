import type { StyleProp, ViewStyle } from 'react-native';

/** A film's first picture, filling its place. Nothing plays. */
export interface VideoStillProps {
  uri: string;
  style?: StyleProp<ViewStyle>;
}
