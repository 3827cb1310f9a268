import { showAlert } from '@/platform/alert';
import { doingNow, isLasting } from './whenFree';

/** By then a screen whose own code is gone says so (ms): nobody pays or calls there. */
const SHOWN = 300;

let isAsking = false;

/** A page that stayed open over a release lacks what it hasn't loaded yet: its user says when the new one may come. */
export function offerRelease(reload: () => void) {
  if (isAsking) return;
  isAsking = true;
  const later = () => {
    isAsking = false;
  };
  const ask = () => {
    if (isLasting(true)) return later();
    const work = doingNow();
    const loss = work ? ` Bạn đang ${work}, có thể phải làm lại từ đầu.` : '';
    showAlert(
      'Đã có bản cập nhật',
      `Phần này chỉ còn dùng được ở bản mới. Tải lại trang nhé!${loss}`,
      [
        { text: 'Để sau', onPress: later },
        { text: 'Tải lại', onPress: reload },
      ],
      { cancelable: false, userInterfaceStyle: 'dark' },
    );
  };
  setTimeout(ask, SHOWN);
}
