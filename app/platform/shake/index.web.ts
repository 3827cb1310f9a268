import type { Shake } from './types';

const listeners = new Set<() => void>();

export const shake: Shake = {
  listen(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  pretend: () => listeners.forEach((listener) => listener()),
};
