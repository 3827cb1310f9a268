/** A dialog that the server asks the app to show. */
export interface APIResponseDialogPayload {
  type?: 'success' | 'failed' | (string & {});
  title?: string;
  /** Address of a picture shown instead of the mascot. */
  icon?: string;
  message?: string;
  dismissable?: boolean | null;
  /** At most the first two are shown; a press opens the deep link. */
  buttons?: { text: string; type?: 'primary' | (string & {}); deepLink?: string }[];
}
