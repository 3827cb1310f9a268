import type { ViewProps } from 'react-native';

/**
 * What the view around all screens needs, so that an impatient second tap reaches only what the first one has pressed:
 * never the screen, dialog or row that has come under the finger meanwhile. `inView` names what is to be seen now.
 */
export type SecondTap = (inView: () => string) => ViewProps;
