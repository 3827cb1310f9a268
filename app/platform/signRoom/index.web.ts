import { StyleSheet, type DimensionValue, type TextStyle } from 'react-native';
import type { SignRoom } from './types';

/** Capitals with two signs stand out by 0.16 of their size. */
const ROOM = '0.2em';

const inCss = (length: unknown) => (typeof length === 'string' ? length : `${Number(length) || 0}px`);

/** Browsers cut such a text at its edge, so the edge moves up. */
export const signRoom: SignRoom = (style) => {
  const given: TextStyle = StyleSheet.flatten(style) ?? {};
  const margin = inCss(given.marginTop ?? given.marginVertical ?? given.margin);
  const padding = inCss(given.paddingTop ?? given.paddingVertical ?? given.padding);
  if (margin === 'auto' || given.height !== undefined || given.minHeight !== undefined) return style;
  return [
    style,
    {
      marginTop: `calc(${margin} - ${ROOM})` as DimensionValue,
      paddingTop: `calc(${padding} + ${ROOM})` as DimensionValue,
    },
  ];
};
