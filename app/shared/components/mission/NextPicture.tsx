import { StyleSheet } from 'react-native';
import ErrorableImage from '@/theme/ErrorableImage';

/** Fetches the picture of a screen that may follow, so that it is there at once. */
export default function NextPicture({ uri }: { uri?: string }) {
  return <ErrorableImage source={uri} width={1} height={1} style={styles.unseen} />;
}

const styles = StyleSheet.create({ unseen: { position: 'absolute', opacity: 0 } });
