export type KeyboardMoment = 'didHide' | 'willHide' | 'didShow' | 'willShow';

export interface KeyboardFacility {
  /** Its height now; 0 while none is there. */
  height(): number;
  /** Reports each moment with the keyboard's height then; returns the function that ends it. */
  listen(listener: (moment: KeyboardMoment, height: number) => void): () => void;
  dismiss(): void;
}
