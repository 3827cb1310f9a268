import { StyleSheet, View } from 'react-native';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';

interface Props {
  titles: string[];
  selected: number;
  onSelect: (index: number) => void;
}

/** Two accounts side by side: the open one is lit. */
export default function PillTabs({ titles, selected, onSelect }: Props) {
  return (
    <View accessibilityRole="tablist" style={styles.row}>
      {titles.map((title, i) => {
        const Button = i === selected ? DovePrimaryButton : DoveNegativeButton;
        return (
          <View key={title} style={styles.pill}>
            <Button height={32} delta={3} title={title} onPress={() => onSelect(i)} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginHorizontal: 20 },
  pill: { flex: 1 },
});
