import { showAlert } from '@/platform/alert';
import { isLasting } from './whenFree';

let isAsking = false;

/** A page that stayed open over a release lacks what it hasn't loaded yet: its user says when the new one may come. */
export function offerRelease(reload: () => void) {
  if (isAsking || isLasting(true)) return;
  isAsking = true;
  const later = () => {
    isAsking = false;
  };
  showAlert(
    'Đã có bản cập nhật',
    'Phần này chỉ còn dùng được ở bản mới. Tải lại trang nhé!',
    [
      { text: 'Để sau', onPress: later },
      { text: 'Tải lại', onPress: reload },
    ],
    { cancelable: false, userInterfaceStyle: 'dark' },
  );
}
