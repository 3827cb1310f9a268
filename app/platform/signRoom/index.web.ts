import { StyleSheet, type DimensionValue, type TextStyle } from 'react-native';
import type { SignRoom, TypedSignRoom } from './types';

/** Capitals with two signs stand out by 0.16 of their size. */
const ROOM = '0.2em';

const inCss = (length: unknown) => (typeof length === 'string' ? length : `${Number(length) || 0}px`);

/** Browsers cut a text of a limited number of lines at its edge, so the edge moves up. One that is seen, of a plate or a box, stays. */
export const signRoom: SignRoom = (style, isLimited = true) => {
  if (!isLimited) return style;
  const given: TextStyle = StyleSheet.flatten(style) ?? {};
  const margin = inCss(given.marginTop ?? given.marginVertical ?? given.margin);
  const padding = inCss(given.paddingTop ?? given.paddingVertical ?? given.padding);
  const isSeen = [given.backgroundColor, given.height, given.minHeight].some((value) => value !== undefined);
  if (isSeen || margin === 'auto') return style;
  return [
    style,
    {
      marginTop: `calc(${margin} - ${ROOM})` as DimensionValue,
      paddingTop: `calc(${padding} + ${ROOM})` as DimensionValue,
    },
  ];
};

/** Browsers cut a field's words at the edge of their face, unless a line fills the field. */
export const typedSignRoom: TypedSignRoom = (height) => ({ lineHeight: height });
