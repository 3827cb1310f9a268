import type { StyleProp, ViewStyle } from 'react-native';
import type { PackageRecord } from '@/store/packages/PackageRecord';

/** What every card of a package takes, so that lists can draw either. */
export interface PackagePickerProps {
  package: PackageRecord;
  onPress?: () => void;
  disabled?: boolean;
  /** A control in the card's head. */
  action?: 'radio' | 'button' | (string & {});
  actionText?: string;
  onActionPress?: () => void;
  actionDisabled?: boolean;
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
}
