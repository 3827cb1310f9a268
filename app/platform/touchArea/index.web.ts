import { UIManager } from 'react-native';
import type { TouchArea } from './types';

/** Browsers know no `hitSlop`: the page (public/index.html) widens what bears this mark to 44 by 44. */
const WIDE = { dataSet: { reach: '' } };

/** Phones say of a button that it is selected; in browsers that is for tabs and options, and a button is pressed. */
const pressed = ({ role, accessibilityRole, 'aria-selected': chosen }: Parameters<TouchArea>[0]) =>
  chosen !== undefined && (role ?? accessibilityRole) === 'button' ? { 'aria-pressed': chosen } : {};

/** The ground around a dialog closes it for a finger; keys have the dialog's own buttons. */
const ground = ({ accessible }: Parameters<TouchArea>[0]) => (accessible === false ? { tabIndex: -1 } : {});

/** A part that spares one of its sides has a neighbour there. */
export const touchArea: TouchArea = (given) => ({
  ...(typeof given.hitSlop === 'number' && WIDE),
  ...pressed(given),
  ...ground(given),
});

/**
 * When a dialog has closed, the toolkit gives the focus back to the button that had opened it, and takes that out of the
 * keys' way for good. What has a place among them needs nothing but the focus.
 */
const toolkit = UIManager as unknown as { focus: (node: HTMLElement) => void };
const { focus } = toolkit;
toolkit.focus = (node) => (node.tabIndex < 0 ? focus(node) : node.focus());
