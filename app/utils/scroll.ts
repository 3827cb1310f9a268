import type { NativeScrollEvent } from 'react-native';

type Place = Pick<NativeScrollEvent, 'layoutMeasurement' | 'contentOffset' | 'contentSize'>;

const BOTTOM = 20;
const TOP = 150;

export const isCloseToBottom = ({ layoutMeasurement, contentOffset, contentSize }: Place) =>
  contentSize.height - (layoutMeasurement.height + contentOffset.y) <= BOTTOM;

export const isCloseToTop = ({ contentOffset }: Pick<Place, 'contentOffset'>) => contentOffset.y <= TOP;
