import { useNavigation, useRoute } from '@react-navigation/native';
import { ScreenNotice } from './ScreenStates';

/** Stands on every route whose screen isn't built yet: its name and a way back. */
export default function PlaceholderScreen() {
  const { name } = useRoute();
  const navigation = useNavigation();
  return (
    <ScreenNotice
      title={name}
      text="Màn hình này đang được xây dựng."
      button="Quay lại"
      onPress={navigation.canGoBack() ? navigation.goBack : undefined}
    />
  );
}
