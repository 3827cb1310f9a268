import LottieView from 'lottie-react-native';
import type { LottieProps } from './types';

export default function Lottie({ source, ...more }: LottieProps) {
  return <LottieView source={source as never} {...more} />;
}
