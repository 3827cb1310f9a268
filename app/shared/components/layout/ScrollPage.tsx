import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import FootPicture, { type FootPictureName } from './FootPicture';

interface Props extends ScrollViewProps {
  /** Fills the room that a short page leaves free. */
  picture?: FootPictureName | null | false;
  /** A `MainBar` with the next step: it stays in view below the page. */
  bar?: ReactNode;
  ref?: Ref<ScrollView>;
}

/** A page that may be longer than the phone. It ends above the phone's own bar, and no screen has to reckon with that. */
export default function ScrollPage({ picture, bar, children, contentContainerStyle, ...props }: Props) {
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        {...props}
        style={[styles.page, props.style]}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      >
        {children}
        <FootPicture name={picture} aboveBar={Boolean(bar)} />
      </ScrollView>
      {bar}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 20 },
});
