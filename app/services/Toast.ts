import { setForceCloseModal } from '@/store/overlays/ModalSlice';
import { appBridge } from './appBridge';

/** A short text at the bottom of the screen, from anywhere in the app. */
export const Toast = {
  show(text: string) {
    const host = appBridge.ScaleToastRef?.current;
    if (!host) return;
    // An open busy indicator would lie over it; the toast gives the flags back when it hides.
    appBridge.store?.dispatch(setForceCloseModal({ alert: true, indicator: true }));
    host.show(text);
  },
  hide() {
    appBridge.ScaleToastRef?.current?.hide();
  },
};
