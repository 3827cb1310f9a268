import { StyleSheet } from 'react-native';
import TextGradient from '@/shared/components/contest/TextGradient';
import { face } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import { points } from './points';

const GOLD = ['#FFF5D3', '#DEAA26'];
const DOWN = { x: 0, y: 1 };

/** The student's sum. */
export default function MyPoints({ value }: { value: unknown }) {
  const themeName = useThemeName();
  return (
    <TextGradient
      text={points(value)}
      colors={GOLD}
      end={DOWN}
      style={[Styles.Text.title(themeName), styles.points]}
    />
  );
}

const styles = StyleSheet.create({
  points: { fontSize: 32, lineHeight: 44, textAlign: 'center', ...face('bold') },
});
