import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import FootPicture, { type FootPictureName } from './FootPicture';
import { useGoesOn } from './useGoesOn';

interface Props extends ScrollViewProps {
  /** Fills the room that a short page leaves free. */
  picture?: FootPictureName | null | false;
  /** A `MainBar` with the next step: it stays in view below the page, and tells whether that goes on. */
  bar?: ReactNode;
  ref?: Ref<ScrollView>;
}

/** A page that may be longer than the phone. It ends above the phone's own bar, and no screen has to reckon with that. */
export default function ScrollPage({ picture, bar, children, contentContainerStyle, ...props }: Props) {
  const { page, sign } = useGoesOn(props);
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        {...props}
        {...page}
        style={[styles.page, props.style]}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      >
        {children}
        <FootPicture name={picture} aboveBar={Boolean(bar)} />
      </ScrollView>
      {bar && sign}
      {bar}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 20 },
});
