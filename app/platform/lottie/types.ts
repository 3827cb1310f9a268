import type { StyleProp, ViewStyle } from 'react-native';

/** A vector animation in the Lottie format. */
export interface LottieProps {
  /** The document itself. */
  source: object;
  autoPlay?: boolean;
  /** Who has asked for less movement sees the first picture of what would go on for ever. */
  loop?: boolean;
  /** 1 is the document's own pace. */
  speed?: number;
  resizeMode?: 'contain' | 'cover' | 'center';
  style?: StyleProp<ViewStyle>;
  onAnimationFinish?: () => void;
}
