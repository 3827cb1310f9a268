import FootPicture from '../layout/FootPicture';

const Letter = () => <FootPicture name="letter" />;

/**
 * For a `FlatList` of a few friends or messages, which leave much of a tall page bare. Its content has to grow (`flexGrow: 1`) and to
 * have no lower padding: the page's end is in here.
 */
export const quietFoot = { ListFooterComponent: Letter, ListFooterComponentStyle: { flexGrow: 1 } };
