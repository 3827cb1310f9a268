import type { KeyboardFacility } from './types';

export type { KeyboardMoment } from './types';

/** A phone's browser shrinks the visual viewport when its keyboard opens; a desktop has none to show. */
const LEAST = 120;

/** Measured only when the viewport changes: for its height the browser has to finish its layout at once. */
let height = 0;
const listeners = new Set<Parameters<KeyboardFacility['listen']>[0]>();

const measure = () => {
  const wasShown = height > 0;
  const covered = window.innerHeight - window.visualViewport!.height;
  height = covered > LEAST ? covered : 0;
  const isShown = height > 0;
  if (isShown === wasShown) return;
  for (const listener of listeners) {
    listener(isShown ? 'willShow' : 'willHide', height);
    listener(isShown ? 'didShow' : 'didHide', height);
  }
};

export const keyboard: KeyboardFacility = {
  height: () => height,
  listen(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  dismiss() {
    const field = document.activeElement as HTMLElement | null;
    // A click on a field reaches what lies around it, too; on a phone the field keeps it for itself.
    if (window.event?.type === 'click' && window.event.target === field) return;
    field?.blur();
  },
};

/** The browser's toolkit takes Enter alone where people press the space bar. */
const PRESSED_BY_SPACE = '[role=checkbox], [role=radio], [role=switch]';

if (typeof document !== 'undefined') {
  window.visualViewport?.addEventListener('resize', measure);
  document.addEventListener('keydown', (event) => {
    const { key, target } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(PRESSED_BY_SPACE)) return;
    event.preventDefault();
    for (const type of ['keydown', 'keyup'])
      target.dispatchEvent(new KeyboardEvent(type, { key: 'Enter', bubbles: true }));
  });
}
