import type { KeyboardFacility } from './types';

export type { KeyboardMoment } from './types';

/** A phone's browser shrinks the visual viewport when its keyboard opens; a desktop has none to show. */
const LEAST = 120;

const measure = () => {
  const covered = window.innerHeight - (window.visualViewport?.height ?? window.innerHeight);
  return covered > LEAST ? covered : 0;
};

export const keyboard: KeyboardFacility = {
  height: measure,
  listen(listener) {
    const view = window.visualViewport;
    if (!view) return () => {};
    let shown = measure() > 0;
    const check = () => {
      const height = measure();
      if (height > 0 === shown) return;
      shown = !shown;
      listener(shown ? 'willShow' : 'willHide', height);
      listener(shown ? 'didShow' : 'didHide', height);
    };
    view.addEventListener('resize', check);
    return () => view.removeEventListener('resize', check);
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
  document.addEventListener('keydown', (event) => {
    const { key, target } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(PRESSED_BY_SPACE)) return;
    event.preventDefault();
    for (const type of ['keydown', 'keyup'])
      target.dispatchEvent(new KeyboardEvent(type, { key: 'Enter', bubbles: true }));
  });
}
