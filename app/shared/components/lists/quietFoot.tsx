import FootPicture from '../layout/FootPicture';

const Planet = () => <FootPicture name="planet" />;

/**
 * For a `FlatList` of a few rows, which leave much of a tall page bare. Its content has to grow (`flexGrow: 1`) and to
 * have no lower padding: the page's end is in here.
 */
export const quietFoot = { ListFooterComponent: Planet, ListFooterComponentStyle: { flexGrow: 1 } };
