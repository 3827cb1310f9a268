import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  uri: string;
  /** Stands still without it. */
  playing: boolean;
  onReady?: () => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}
