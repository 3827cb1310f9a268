import { StyleSheet } from 'react-native';
import celebration from '@/assets/animations/celebration.json';
import Lottie from '@/platform/lottie';

/** Pieces of the ring that fall over the whole screen. */
export default function Celebration() {
  return <Lottie source={celebration} autoPlay loop speed={1} resizeMode="cover" style={styles.all} />;
}

const styles = StyleSheet.create({ all: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
