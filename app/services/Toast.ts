import { setForceCloseModal } from '@/store/overlays/ModalSlice';
import { appBridge } from './appBridge';
import { withHost } from './withHost';

const toast = {
  get current() {
    return appBridge.ScaleToastRef?.current;
  },
};

/** A short text at the bottom of the screen, from anywhere in the app. */
export const Toast = {
  show(text: string) {
    withHost(toast, () => {
      if (!toast.current) return;
      // An open busy indicator would lie over it; the toast gives the flags back when it hides.
      appBridge.store?.dispatch(setForceCloseModal({ alert: true, indicator: true }));
      toast.current.show(text);
    });
  },
  hide() {
    toast.current?.hide();
  },
};
