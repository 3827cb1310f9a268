import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import AboveKeyboard from './AboveKeyboard';
import DaySheet from './DaySheet';
import DoveBackground from './DoveBackground';
import DoveHeader from './DoveHeader';
import MainBar from './MainBar';

interface Props {
  title: string;
  /** In place of going back. */
  onBackPress?: () => void;
  /** There is no way back but the buttons. */
  isHideLeftIcon?: boolean;
  /** Stands still above the fields. */
  head?: ReactNode;
  children: ReactNode;
  /** The next step, with what must be seen before it: both stay in view, also above the keyboard. */
  foot: ReactNode;
  /** Sheets and dialogs of the form's own. */
  over?: ReactNode;
  scrollRef?: Ref<ScrollView>;
  scrollEnabled?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
}

/** An everyday screen that holds a form. */
export default function FormPage({ head, children, foot, over, contentStyle, ...props }: Props) {
  return (
    <DoveBackground>
      <DoveHeader
        headerText={props.title}
        backgroundColor="transparent"
        isHideLeftIcon={props.isHideLeftIcon}
        onBackPress={props.onBackPress}
      />
      <DaySheet>
        {head}
        <AboveKeyboard style={styles.fill}>
          <ScrollView
            ref={props.scrollRef}
            scrollEnabled={props.scrollEnabled}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[styles.content, contentStyle]}
          >
            {children}
          </ScrollView>
          {foot && <MainBar>{foot}</MainBar>}
        </AboveKeyboard>
      </DaySheet>
      {over}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: 20, paddingBottom: 32 },
});
