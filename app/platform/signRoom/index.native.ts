import { StyleSheet, type TextStyle } from 'react-native';
import { device } from '../device';
import type { SignRoom, TypedSignRoom } from './types';

/** Capitals with two signs stand out of a line of their text's own height by less than this part of their size. */
const ROOM = 0.2;

/** Android cuts every text at its edge, so the edge moves up. One that is seen, of a plate or a box, stays. */
export const signRoom: SignRoom = (style) => {
  if (device.os !== 'android') return style;
  const given: TextStyle = StyleSheet.flatten(style) ?? {};
  const margin = given.marginTop ?? given.marginVertical ?? given.margin ?? 0;
  const padding = given.paddingTop ?? given.paddingVertical ?? given.padding ?? 0;
  const { backgroundColor, borderWidth, height, minHeight } = given;
  const isSeen = [backgroundColor, borderWidth, height, minHeight].some((value) => value !== undefined);
  if (!given.lineHeight || isSeen || typeof margin !== 'number' || typeof padding !== 'number') return style;
  const room = Math.ceil((given.fontSize ?? 14) * ROOM);
  return [style, { marginTop: margin - room, paddingTop: padding + room }];
};

export const typedSignRoom: TypedSignRoom = () => null;
