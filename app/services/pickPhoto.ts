import { imagePicker } from '@/platform/imagePicker';
import type { PickedImage, PickOptions } from '@/platform/imagePicker/types';
import { permissions } from '@/platform/permissions';
import type { Permission } from '@/platform/permissions/types';
import { once } from '@/utils/once';
import { withDialogs } from './withDialogs';

interface Notice {
  title: string;
  message: string;
  confirmText: string;
  onConfirm?: () => void;
}

const ALLOWED = ['granted', 'limited'];
type Notify = (notice: Notice) => void;
export const inDialog: Notify = (notice) =>
  withDialogs(({ dialogs }) => dialogs.showDoveNotificationDialog(notice));

/** The chat says "camera". */
export const inChat: Notify = ({ message, ...notice }) =>
  inDialog({ ...notice, message: message.replace('máy ảnh', 'camera') });

/** A refusal that only the phone's settings can change. `what`: "máy ảnh". */
export const tellRefused = (what: string, notify: Notify = inDialog) =>
  notify({
    title: 'Quyền truy cập bị từ chối',
    message: `Mở cài đặt và cho phép Velkor truy cập ${what}`,
    confirmText: 'Mở cài đặt',
    onConfirm: permissions.openSettings,
  });

export const isAllowed = async (what: Permission) => ALLOWED.includes(await permissions.request(what));

const WAYS = {
  photos: { pick: imagePicker.fromLibrary, what: 'thư viện ảnh' },
  camera: { pick: imagePicker.fromCamera, what: 'máy ảnh' },
};

/** Asks for the right to photos or the camera. A refusal that only the phone's settings can change is explained. */
export async function mayUse(from: keyof typeof WAYS, notify: Notify = inDialog): Promise<boolean> {
  const state = await permissions.request(from);
  if (ALLOWED.includes(state)) return true;
  // Who has just said no to the camera knows why it doesn't open.
  if (from === 'photos' || state === 'blocked') tellRefused(WAYS[from].what, notify);
  return false;
}

const orExplain = async <Picked>(picking: Promise<Picked>, notify: Notify): Promise<Picked | null> => {
  try {
    return await picking;
  } catch {
    notify({
      title: 'Chưa đọc được ảnh này',
      message: 'Ảnh có thể bị hỏng hoặc chưa tải về máy. Bạn chọn ảnh khác nhé.',
      confirmText: 'Đã hiểu',
    });
    return null;
  }
};

/**
 * A picture from the phone's library or camera, in the size that is asked for. Null when the user gives up, doesn't
 * allow it, or the picture can't be read: the last two have been explained by then.
 */
export const pickPhoto = async (from: keyof typeof WAYS, options: PickOptions, notify: Notify = inDialog) =>
  (await mayUse(from, notify)) ? orExplain<PickedImage | null>(WAYS[from].pick(options), notify) : null;

/** The same for up to `limit` pictures of the library. */
export const pickPhotos = async (options: PickOptions, limit: number) =>
  (await mayUse('photos')) ? orExplain(imagePicker.severalFromLibrary(options, limit), inDialog) : null;

/**
 * `once` for what picks and can be pressed again meanwhile: an iPhone fetches and converts a film before it hands it over,
 * and nothing else tells of that. Where a chooser may close without a word, the next press opens it anew.
 */
export const pickOnce = <Picked>(key: string, pick: () => Promise<Picked>) =>
  imagePicker.tellsEnd ? once(key, pick) : pick();
