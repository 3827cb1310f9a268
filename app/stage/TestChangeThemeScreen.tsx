import { useTheme } from '@react-navigation/native';
import { Button, Image, Text, View } from 'react-native';
import Header from '@/shared/components/layout/Header';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch } from '@/store/hooks';
import { Colors } from '@/theme/Colors';
import { Icons } from '@/theme/Icons';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

const PICTURE = { width: 100, height: 100, resizeMode: 'contain' } as const;

/** The gamified presentation has one theme: there the button changes nothing that can be seen. */
export default function TestChangeThemeScreen() {
  const dispatch = useAppDispatch();
  const { colors: ground } = useTheme();
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  return (
    <View style={{ flex: 1, backgroundColor: ground.background }}>
      <Header headerText="Thay đổi giao diện" />
      <Button
        title="change Theme"
        onPress={() => dispatch(AppActions.updateTheme(themeName === 'water' ? 'base' : 'water'))}
      />
      <Text style={{ color: colors.primary }}>{`Theme hiện tại ${themeName}`}</Text>
      <Text>Mascot</Text>
      <Image source={Icons.icHomeMascot(themeName)} style={PICTURE} />
      <Text>Test Icon</Text>
      <Image source={icons.icNoChangeTheme} style={PICTURE} />
      <Text style={{ color: Colors.primary(themeName) }}>Màu primary</Text>
    </View>
  );
}
