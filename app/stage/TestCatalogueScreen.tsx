import { useNavigation } from '@react-navigation/native';
import { FlatList, Text, TouchableOpacity, View } from 'react-native';
import Header from '@/shared/components/layout/Header';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import type { OwnNavigator } from './params';

interface Props {
  title: string;
  rows: readonly { id?: string | number; title?: string | null }[];
  route: string;
  /** The param that takes a row's id. */
  param: string;
}

/** A packaged catalogue as plain rows. */
export default function TestCatalogueScreen({ title, rows, route, param }: Props) {
  const navigation = useNavigation<OwnNavigator>();
  const themeName = useThemeName();
  return (
    <View style={{ flex: 1, backgroundColor: 'white' }}>
      <Header headerText={title} />
      <FlatList
        data={rows}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <TouchableOpacity
            accessibilityRole="button"
            style={Styles.Layout.rowFlatlist}
            onPress={() => navigation.navigate(route, { [param]: item.id })}
          >
            <Text style={Styles.Text.primary(themeName)}>{item.title}</Text>
          </TouchableOpacity>
        )}
      />
    </View>
  );
}
