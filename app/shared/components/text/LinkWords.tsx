import { StyleSheet } from 'react-native';
import AppText, { type AppTextProps } from './AppText';

/** Words within a sentence that lead somewhere. */
export default function LinkWords(props: Pick<AppTextProps, 'kind' | 'children' | 'onPress'>) {
  return <AppText accessibilityRole="link" color="primaryShadow" style={styles.link} {...props} />;
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
