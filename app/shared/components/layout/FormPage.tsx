import type { ReactNode, Ref } from 'react';
import { StyleSheet, type ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { GivesWay } from './AboveKeyboard';
import DayPage from './DayPage';
import type { FootPictureName } from './FootPicture';
import MainBar from './MainBar';
import ScrollPage from './ScrollPage';

interface Props {
  title: string;
  /** In place of going back. */
  onBackPress?: () => void;
  /** There is no way back but the buttons. */
  isHideLeftIcon?: boolean;
  /** Stands still above the fields. On short phones it leaves them its room while somebody types. */
  head?: ReactNode;
  children: ReactNode;
  /** The next step, with what must be seen before it: both stay in view, also above the keyboard. */
  foot: ReactNode;
  /** Fills the room that a short form leaves free. */
  picture?: FootPictureName | null | false;
  /** Sheets and dialogs of the form's own. */
  over?: ReactNode;
  scrollRef?: Ref<ScrollView>;
  scrollEnabled?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
}

/** An everyday screen that holds a form. */
export default function FormPage({ head, children, foot, over, contentStyle, ...props }: Props) {
  return (
    <DayPage
      title={props.title}
      isHideLeftIcon={props.isHideLeftIcon}
      onBackPress={props.onBackPress}
      over={over}
    >
      <GivesWay onShort>{head}</GivesWay>
      <ScrollPage
        ref={props.scrollRef}
        scrollEnabled={props.scrollEnabled}
        picture={props.picture}
        bar={foot && <MainBar>{foot}</MainBar>}
        contentContainerStyle={[styles.content, contentStyle]}
      >
        {children}
      </ScrollPage>
    </DayPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
});
