/*
 * Turns each kind of feedback into a call that returns at once. A rejection is swallowed, since a
 * missing buzz must not disturb the press that asked for it.
 */
import * as Expo from 'expo-haptics';
import type { Haptics } from './types';

const impact = (style: Expo.ImpactFeedbackStyle) => () => void Expo.impactAsync(style).catch(() => {});
const outcome = (type: Expo.NotificationFeedbackType) => () =>
  void Expo.notificationAsync(type).catch(() => {});

export const haptics: Haptics = {
  impactLight: impact(Expo.ImpactFeedbackStyle.Light),
  impactHeavy: impact(Expo.ImpactFeedbackStyle.Heavy),
  success: outcome(Expo.NotificationFeedbackType.Success),
  failure: outcome(Expo.NotificationFeedbackType.Error),
};
