import { imagePicker } from '@/platform/imagePicker';
import type { PickedImage, PickOptions } from '@/platform/imagePicker/types';
import { permissions } from '@/platform/permissions';
import { appBridge } from './appBridge';

interface Notice {
  title: string;
  message: string;
  confirmText: string;
  onConfirm?: () => void;
}

const ALLOWED = ['granted', 'limited'];

const WAYS = {
  photos: { pick: imagePicker.fromLibrary, what: 'thư viện ảnh' },
  camera: { pick: imagePicker.fromCamera, what: 'máy ảnh' },
};

/**
 * A picture from the phone's library or camera, in the size that is asked for. Null when the user gives up, doesn't
 * allow it, or the picture can't be read: the last two have been explained by then.
 */
export async function pickPhoto(
  from: keyof typeof WAYS,
  options: PickOptions,
  notify: (notice: Notice) => void = (notice) => appBridge.dialogs?.showDoveNotificationDialog(notice),
): Promise<PickedImage | null> {
  const { pick, what } = WAYS[from];
  const state = await permissions.request(from);
  if (!ALLOWED.includes(state)) {
    // Who has just said no to the camera knows why it doesn't open.
    if (from === 'photos' || state === 'blocked')
      notify({
        title: 'Quyền truy cập bị từ chối',
        message: `Mở cài đặt và cho phép Velkor truy cập ${what}`,
        confirmText: 'Mở cài đặt',
        onConfirm: permissions.openSettings,
      });
    return null;
  }
  try {
    return await pick(options);
  } catch {
    notify({
      title: 'Chưa đọc được ảnh này',
      message: 'Ảnh có thể bị hỏng hoặc chưa tải về máy. Bạn chọn ảnh khác nhé.',
      confirmText: 'Đã hiểu',
    });
    return null;
  }
}
