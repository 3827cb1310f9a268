import { useEffect } from 'react';
import { useAppState } from '@/hooks/useAppState';
import { showAlert } from '@/platform/alert';
import { updates } from '@/platform/updates';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { payer } from '@/shared/orders/payOrder';
import { useSwitch } from '@/store/app/selectors';
import { store } from '@/store/store';

const PAUSE = 5000;

/** The phone's own alert: it can only be left by its button. */
const ask = (title: string, message: string, button: string) =>
  new Promise<void>((done) =>
    showAlert(title, message, [{ text: button, onPress: done }], {
      cancelable: false,
      userInterfaceStyle: 'dark',
    }),
  );

/** The alerts leave no other way than a restart, which would cut off a call or a payment: the next return asks. */
const isBadMoment = () => {
  const { callId, roomId } = store.getState().webRTC;
  return Boolean(payer.current || callId || roomId);
};

let offering = false;

/** Offers a new version of the app's script, brings it and starts the app again. */
export async function offerUpdate() {
  if (offering) return;
  offering = true;
  try {
    if (!(await updates.isAvailable()) || isBadMoment()) return;
    await ask('Đã có bản cập nhật', 'Vui lòng tải xuống để trải nghiệm phiên bản mới nhất', 'Cập nhật');
    GlobalIndicator.show('Đang cập nhật', 'circle');
    await updates.download().finally(() => GlobalIndicator.hide());
    await ask('Thông báo', 'Đã cập nhật thành công', 'Khởi động lại');
    updates.restart();
  } catch (error) {
    // The app goes on with the script that it has, and asks again next time.
    console.warn('[updates]', error);
  } finally {
    offering = false;
  }
}

/** Looks for an update a moment after each return to the app, when the configuration allows it. */
export default function ExpoUpdateListener() {
  const on = useSwitch('expoUpdate');
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (!on || !isActive) return undefined;
    const timer = setTimeout(() => void offerUpdate(), PAUSE);
    return () => clearTimeout(timer);
  }, [on, isActive]);
  return null;
}
