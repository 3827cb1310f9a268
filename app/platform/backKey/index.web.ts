import type { OnBackKey } from './types';

const listeners: (() => boolean)[] = [];

if (typeof document !== 'undefined') {
  document.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return;
    for (const listener of [...listeners].reverse()) if (listener()) return;
  });
}

export const onBackKey: OnBackKey = (listener) => {
  listeners.push(listener);
  return () => {
    const i = listeners.indexOf(listener);
    if (i >= 0) listeners.splice(i, 1);
  };
};
