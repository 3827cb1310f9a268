import { Keyboard } from 'react-native';
import type { KeyboardFacility, KeyboardMoment } from './types';

export type { KeyboardMoment } from './types';

const events = {
  keyboardDidHide: 'didHide',
  keyboardWillHide: 'willHide',
  keyboardDidShow: 'didShow',
  keyboardWillShow: 'willShow',
} as const;

export const keyboard: KeyboardFacility = {
  height: () => Keyboard.metrics()?.height ?? 0,
  listen(listener) {
    const subscriptions = Object.entries(events).map(([event, moment]) =>
      Keyboard.addListener(event as keyof typeof events, (what) => {
        // The screen moves along with the keyboard. Android tells of it when it stands.
        if (moment.startsWith('will')) Keyboard.scheduleLayoutAnimation(what);
        listener(moment as KeyboardMoment, what.endCoordinates?.height ?? 0);
      }),
    );
    return () => subscriptions.forEach((one) => one.remove());
  },
  dismiss: () => Keyboard.dismiss(),
};
