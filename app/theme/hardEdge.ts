import type { ViewStyle } from 'react-native';
import { device } from '@/platform/device';

/** Before this version of Android the toolkit draws no shadow at all: what ends in one has no lower edge there. */
const DRAWS_SHADOWS = 9;
const asBorder = device.os === 'android' && Number.parseInt(device.osVersion, 10) < DRAWS_SHADOWS;

/** The thick edge below plates, cards and buttons that lie on the ground. */
export const hardEdge = (color: string, height = 3): ViewStyle =>
  asBorder
    ? { borderBottomWidth: height, borderBottomColor: color }
    : { boxShadow: `0 ${height}px 0 ${color}` };
