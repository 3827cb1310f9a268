import type { ComponentType, ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Pull to refresh. Given to a list as its `refreshControl`, which adds style and content. */
export type RefreshControlType = ComponentType<{
  refreshing: boolean;
  onRefresh: () => void;
  color: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactElement;
}>;
