import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppTheme } from '@/theme/useAppTheme';
import FootPicture from '../layout/FootPicture';

function Planet() {
  const { images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={{ flexGrow: 1, minHeight: bottom }}>
      <FootPicture source={images.img_quiet_planet} ratio={390 / 210} least={150} bleed={20} />
    </View>
  );
}

/**
 * For a `FlatList` of a few rows, which leave much of a tall page bare. Its content has to grow (`flexGrow: 1`) and
 * ends 20 below the rows: the room for the phone's own bar is in here.
 */
export const quietFoot = { ListFooterComponent: Planet, ListFooterComponentStyle: { flexGrow: 1 } };
