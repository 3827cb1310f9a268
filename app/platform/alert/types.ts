export interface AlertButton {
  text: string;
  onPress?: () => void;
}

/** The system's own alert, for the moments in which the app's dialogs can't show. */
export type ShowAlert = (
  title: string,
  message: string,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean; userInterfaceStyle?: 'light' | 'dark' },
) => void;
