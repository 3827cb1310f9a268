import type { ReactElement } from 'react';
import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ImageAddress } from '@/platform/cachedImage/types';

export interface DialogOption {
  title?: string;
  /** "cancel" draws the quiet button, anything else the main one. */
  type?: string;
  /** Runs 300 ms after the press, when the dialog is gone. */
  onPress?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** A ground of its own, such as a partner's. */
  color?: string;
}

export interface ConfirmDialogParams {
  title?: string;
  message?: string | ReactElement | (() => ReactElement | null);
  titleStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
  image?: ImageSourcePropType;
  /** The first two are shown. */
  options?: DialogOption[];
  /** Whether the user may close it without a button; absent and null mean yes. */
  dismissable?: unknown;
  /** After the user closed it without a button. */
  onDimiss?: () => void;
  onOpen?: () => void;
  buttonTrayStyle?: StyleProp<ViewStyle>;
  /** Says why a request has just failed: not after a code dialog, which says so itself. */
  isFailure?: boolean;
}

export interface NotificationDialogParams extends Omit<ConfirmDialogParams, 'options' | 'image'> {
  /** Label of the one button; no button without it. */
  confirmText?: string;
  onConfirm?: () => void;
  confirmTextStyle?: StyleProp<TextStyle>;
}

export interface ResponseDialogParams extends Omit<NotificationDialogParams, 'message'> {
  type?: 'success' | 'failed' | (string & {});
  /** Plain words, or words with a look of their own. */
  messageText?: string | ReactElement;
  messageImage?: ImageSourcePropType;
}

export interface PickerItem {
  id: string | number;
  title?: string;
  subtitle?: string;
  leftIcon?: ImageAddress;
}

export interface PickerActionSheetParams<Item extends PickerItem = PickerItem> {
  data: Item[];
  headerTitle?: string;
  /** The row with this id stands out. */
  defaultSelectedItem?: { id?: string | number } | null;
  /** Gets the very record of `data`, 300 ms after the press, when the sheet has gone. */
  onSelectItem?: (item: Item) => void;
  /** Draws the rows instead of the sheet; such rows can't choose. */
  customRenderItem?: (row: { item: Item; index: number }) => ReactElement | null;
  customSearch?: (item: Item, query: string) => boolean;
}

/** What the caller's check says of a code: a text keeps the dialog open and stands under the boxes. */
export type OtpResult = { error?: string | null } | null | undefined | void;

export interface OtpDialogParams {
  title?: string;
  message?: string;
  titleStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
  onConfirm: (code: string) => OtpResult | Promise<OtpResult>;
  onOpen?: () => void;
  onDimiss?: () => void;
  /** It has gone or gives way to another code, whatever closed it. */
  onHidden?: () => void;
  /** Asks for another code. A text says why none was sent: no other dialog comes up over this one. */
  onResendPress?: () => OtpResult | Promise<OtpResult>;
  /** Seconds. */
  timeout?: number | string;
  /** Holds "{{timeout}}" once. */
  timeoutRemindPlaceholder?: string;
  resendMessage?: string;
  resendIcon?: ImageSourcePropType;
  pinCount?: number;
  confirmTitle?: string;
  closeTitle?: string;
  errorColor?: string;
  highlightColor?: string;
}

export interface CountdownBannerParams {
  banner?: {
    image?: string;
    link?: string;
    /** Seconds that the banner can't be closed for, from the moment when its picture has come. */
    countdown?: number | string;
  } | null;
  /** After the user has closed it; not after a tap on the picture. */
  onDismiss?: () => void;
}
