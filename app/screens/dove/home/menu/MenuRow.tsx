import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import DoveCellButtonRow from '@/shared/components/rows/DoveCellButtonRow';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  icon: number;
  title: string;
  /** In the place of the arrow. */
  children?: ReactNode;
  onPress: () => void;
}

/** An entry of the menu on its plate. */
export default function MenuRow({ icon, title, children, onPress }: Props) {
  const { colors, icons } = useAppTheme();
  return (
    <PlateButton style={[plate(colors), styles.row]} onPress={onPress}>
      <DoveCellButtonRow
        iconLeft={icon}
        title={title}
        iconRight={children ? null : icons.icArrowRight}
        style={styles.content}
      />
      {children}
    </PlateButton>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  content: { flex: 1, paddingHorizontal: 0, paddingVertical: 8 },
});
