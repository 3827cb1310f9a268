import type { ComponentProps, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import DaySheet from './DaySheet';
import DoveBackground from './DoveBackground';
import DoveHeader from './DoveHeader';

interface Props extends Omit<ComponentProps<typeof DoveHeader>, 'headerText' | 'backgroundColor'> {
  title?: string;
  /** Of the sheet. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Sheets and dialogs of the screen's own. */
  over?: ReactNode;
}

/** An everyday screen: its header before the season's picture, and the sheet that its content lies on. */
export default function DayPage({ title, style, children, over, ...header }: Props) {
  return (
    <DoveBackground>
      <DoveHeader headerText={title} backgroundColor="transparent" {...header} />
      <DaySheet style={style}>{children}</DaySheet>
      {over}
    </DoveBackground>
  );
}
