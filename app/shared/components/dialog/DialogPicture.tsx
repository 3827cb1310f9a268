import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Styles } from '@/theme/Styles';
import { readableText } from '@/utils/readableText';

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
        <Text style={[Styles.Text.primary(), styles.text]}>
          {isValidElement(text) ? text : readableText(text)}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  text: { marginTop: 8, textAlign: 'center', lineHeight: 20 },
});
