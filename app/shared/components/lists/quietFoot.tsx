import { useAppTheme } from '@/theme/useAppTheme';
import FootPicture from '../layout/FootPicture';

function Planet() {
  return (
    <FootPicture source={useAppTheme().images.img_quiet_planet} ratio={390 / 210} least={150} bleed={20} />
  );
}

/** For a `FlatList` of a few rows, which leave much of a tall page bare. Its content has to grow (`flexGrow: 1`). */
export const quietFoot = { ListFooterComponent: Planet, ListFooterComponentStyle: { flexGrow: 1 } };
