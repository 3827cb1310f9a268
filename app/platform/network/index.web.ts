import type { NetworkFacility, NetworkType } from './types';

/**
 * The browser can't tell Wi-Fi from mobile data: it plays Wi-Fi until a script sets another type with
 * `window.velkorNetwork('cellular')`.
 */
let current: NetworkType = 'wifi';
const listeners = new Set<(type: NetworkType) => void>();
const now = (): NetworkType => (navigator.onLine ? current : 'none');
const tell = () => listeners.forEach((listener) => listener(now()));

if (typeof window !== 'undefined') {
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  Object.assign(window, {
    velkorNetwork(type: NetworkType) {
      current = type;
      tell();
    },
  });
}

export const network: NetworkFacility = {
  type: async () => now(),
  listen(listener) {
    listeners.add(listener);
    listener(now());
    return () => void listeners.delete(listener);
  },
  // The browser chooses this one itself and reports an error when a script tries.
  allowedHeader: (name) => name !== 'accept-encoding',
};
