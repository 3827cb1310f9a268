/** The page of an app that is left for another one is hidden. Journeys run this in their page. */
export const show = (visibilityState: string) => {
  Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
};

/** The app leaves the screen, `meanwhile` happens, and it comes back. */
export function away(meanwhile: () => void) {
  show('hidden');
  meanwhile();
  show('visible');
}
