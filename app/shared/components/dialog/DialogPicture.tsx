import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableText } from '@/utils/readableText';
import AppText from '../text/AppText';

/** A dialog's message made of a picture and a text under it. */
export default function DialogPicture({
  children,
  text,
}: {
  children?: ReactNode;
  text?: string | ReactElement;
}) {
  return (
    <View style={styles.column}>
      {children}
      {text ? (
        <AppText center style={styles.text}>
          {isValidElement(text) ? text : readableText(text)}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  text: { marginTop: 8, lineHeight: 20 },
});
