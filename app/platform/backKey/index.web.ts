import type { OnBackKey } from './types';

const listeners: (() => boolean)[] = [];

export const onBackKey: OnBackKey = (listener) => {
  listeners.push(listener);
  return () => {
    const i = listeners.indexOf(listener);
    if (i >= 0) listeners.splice(i, 1);
  };
};

/** True when somebody took the press. */
const press = () => [...listeners].reverse().some((listener) => listener());

/** React Native's dialogs stand beside the app's root. They close by Escape themselves; nothing below may hear of it. */
const dialogIsOpen = () =>
  document.querySelector('body > :not(#root) [role=dialog][aria-modal=true]') !== null;

/** The browser's own dialogs, such as the choice of where to share. They hear Escape when the key goes down. */
const ownDialog = () => [...document.querySelectorAll<HTMLDialogElement>('dialog[open]')].at(-1);

/** How many entries of the browser's history are ours: its Back button takes one of them and stays on the page. */
const held = () => Number((history.state as { back?: number } | null)?.back ?? 0);
const ENOUGH = 30;

if (typeof document !== 'undefined') {
  let isTaken = false;
  document.addEventListener(
    'keydown',
    (event) => {
      if (event.key === 'Escape') isTaken = ownDialog() !== undefined;
    },
    true,
  );
  document.addEventListener(
    'keyup',
    (event) => {
      if (event.key !== 'Escape' || event.isComposing) return;
      const wasTaken = isTaken;
      isTaken = false;
      if (wasTaken || dialogIsOpen()) return;
      // A dialog that opens now is an answer to this press.
      event.stopImmediatePropagation();
      press();
    },
    true,
  );

  let before = held();
  let { length } = history;
  /** A frame's second page adds an entry, too, and at 50 of them the length stands still. */
  const frames = new WeakSet<HTMLIFrameElement>();
  let hasMoved = false;
  document.addEventListener(
    'load',
    ({ target }) => {
      if (!(target instanceof HTMLIFrameElement)) return;
      hasMoved ||= frames.has(target);
      frames.add(target);
    },
    true,
  );
  /** On this one of ours others have put theirs. Back takes those without a word, so another one has to lie above. */
  let covered = 0;
  // Browsers pass over entries that were added without a touch.
  const hold = () => {
    if (hasMoved || history.length > length) covered = before;
    if (before < ENOUGH || before === covered) history.pushState({ back: ++before }, '');
    hasMoved = false;
    ({ length } = history);
  };
  document.addEventListener('pointerup', hold, true);
  document.addEventListener('keydown', (event) => event.key !== 'Escape' && hold(), true);

  window.addEventListener('popstate', () => {
    const now = held();
    const isBack = now < before;
    before = now;
    if (!isBack) return;
    const own = ownDialog();
    if (own) {
      if (own.dispatchEvent(new Event('cancel', { cancelable: true }))) own.close();
    } else if (dialogIsOpen()) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
    else if (!press()) return history.go(-now - 1);
    // The last entry is given back: what came without a tap, such as a dialog, has used up one that a screen needs.
    if (now === 0) history.forward();
  });
}
