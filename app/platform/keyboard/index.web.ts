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
    const field = document.activeElement;
    // A button keeps the focus: whoever goes by keys would start at the top of the page again.
    if (!(field instanceof HTMLElement) || !field.matches('input, textarea')) return;
    // A click on a field reaches what lies around it, too; on a phone the field keeps it for itself.
    if (window.event?.type === 'click' && window.event.target === field) return;
    field.blur();
  },
};

/** The browser's toolkit takes Enter alone where people press the space bar. */
const PRESSED_BY_SPACE = '[role=checkbox], [role=radio], [role=switch]';

/** A key that is held down presses once: a busy button keeps it, and may have become the next step by the time it's free. */
const pressOnce = (event: KeyboardEvent) => {
  const { key, repeat, target } = event;
  if (!repeat || key !== 'Enter' || !(target instanceof Element) || target.matches('input, textarea')) return;
  event.preventDefault();
  event.stopImmediatePropagation();
};

/** The toolkit leaves Enter on a link to the browser, which follows only those with an address. */
const followLink = (event: KeyboardEvent) => {
  const { key, target } = event;
  if (key !== 'Enter' || !(target instanceof HTMLElement) || !target.matches('[role=link]:not([href])'))
    return;
  event.preventDefault();
  event.stopPropagation();
  target.click();
};

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };
const CHOICE = '[role=radio][tabindex="0"]';

/** All choices of a group are one stop for Tab, however many a list has; the arrows lead from one to the next. */
const goThrough = (event: KeyboardEvent) => {
  const { key, target, shiftKey } = event;
  const step = STEPS[key];
  if (!(target instanceof HTMLElement) || !target.matches(CHOICE) || (!step && key !== 'Tab')) return;
  const choices = [...(target.closest('[role=radiogroup]')?.querySelectorAll<HTMLElement>(CHOICE) ?? [])];
  if (!choices.length) return;
  if (step) {
    event.preventDefault();
    choices[choices.indexOf(target) + step]?.focus();
  } else {
    // The browser goes on from there.
    choices.at(shiftKey ? 0 : -1)!.focus({ preventScroll: true });
  }
};

const HELD = 600;
let isHeld = false;

/** The menu's key holds a part down for as long as a finger would: the toolkit knows no other way to what that opens. */
const hold = (event: KeyboardEvent) => {
  const { key, shiftKey, target } = event;
  const isMenu = key === 'ContextMenu' || (shiftKey && key === 'F10');
  if (!isMenu || !(target instanceof HTMLElement) || !target.matches('[role=button], [role=group]')) return;
  event.preventDefault();
  const { x, y } = target.getBoundingClientRect();
  const tell = (type: string, buttons: number) =>
    target.dispatchEvent(new MouseEvent(type, { bubbles: true, clientX: x + 1, clientY: y + 1, buttons }));
  isHeld = true;
  tell('mousedown', 1);
  setTimeout(() => {
    isHeld = false;
    tell('mouseup', 0);
  }, HELD);
};

/** Some browsers open their own menu all the same, and that would end the hold. */
const keepMenu = (event: Event) => {
  if (!isHeld) return;
  event.preventDefault();
  event.stopImmediatePropagation();
};

if (typeof document !== 'undefined') {
  document.addEventListener('keydown', pressOnce, true);
  document.addEventListener('keydown', followLink, true);
  document.addEventListener('keydown', goThrough, true);
  document.addEventListener('keydown', hold, true);
  window.addEventListener('contextmenu', keepMenu, true);
  window.visualViewport?.addEventListener('resize', measure);
  document.addEventListener('keydown', (event) => {
    const { key, target } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(PRESSED_BY_SPACE)) return;
    event.preventDefault();
    for (const type of ['keydown', 'keyup'])
      target.dispatchEvent(new KeyboardEvent(type, { key: 'Enter', bubbles: true }));
  });
}
