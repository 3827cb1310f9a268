import { GlobalSettings } from '@/constants/GlobalSettings';
import { t } from '@/i18n/i18n';
import { imagePicker } from '@/platform/imagePicker';
import type { PickedImage } from '@/platform/imagePicker/types';
import { permissions } from '@/platform/permissions';
import { AccountApi } from '@/services/api/AccountApi';
import { CommonApi } from '@/services/api/CommonApi';
import { appBridge } from '@/services/appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import type { ConfirmDialogParams, NotificationDialogParams } from '../dialog/types';

export interface AvatarDialogs {
  confirm: (params: ConfirmDialogParams) => void;
  notify: (params: NotificationDialogParams) => void;
}

/** What the upload service files pictures of people under. */
const AVATAR = 5;
const ALLOWED = ['granted', 'limited'];

const refuse = ({ notify }: AvatarDialogs, what: string) =>
  notify({
    title: 'Quyền truy cập bị từ chối',
    message: `Mở cài đặt và cho phép Velkor truy cập ${what}`,
    confirmText: 'Mở cài đặt',
    onConfirm: permissions.openSettings,
  });

async function upload({ notify }: AvatarDialogs, photo: PickedImage | null, userId: unknown) {
  if (!photo) return;
  // Somebody else may have logged in since the picture was chosen.
  const isSameUser = () => String(GlobalSettings.UserId) === String(userId);
  const { uri, type, name } = photo;
  const stored = await CommonApi.uploadFiles([{ uri, type, name }], AVATAR);
  const avatar = stored.data?.[0];
  if (!isSuccess(stored) || !avatar || !isSameUser()) return;
  if (!isSuccess(await AccountApi.updateInfo({ avatar })) || !isSameUser()) return;
  notify({ title: t('Success'), message: t('Change avatar successfully'), confirmText: t('Close') });
  appBridge.store?.dispatch(appBridge.AccountActions!.updateUserInfo({ avatar }));
}

/** Lets the user take or choose a picture, stores it and shows it wherever their avatar is. */
export function changeAvatar(dialogs: AvatarDialogs) {
  const userId = GlobalSettings.UserId;

  const fromLibrary = async () => {
    if (!ALLOWED.includes(await permissions.request('photos'))) return refuse(dialogs, 'thư viện ảnh');
    await upload(dialogs, await imagePicker.fromLibrary({ maxSize: 1024, quality: 0.5 }), userId);
  };
  const fromCamera = async () => {
    const state = await permissions.request('camera');
    if (state === 'blocked') return refuse(dialogs, 'máy ảnh');
    if (!ALLOWED.includes(state)) return;
    await upload(dialogs, await imagePicker.fromCamera({ maxSize: 2048, quality: 0.5 }), userId);
  };

  dialogs.confirm({
    title: t('Change avatar'),
    message: t('Pick photo from'),
    options: [
      { title: t('Photo library'), type: 'default', onPress: () => void fromLibrary() },
      { title: t('Camera'), type: 'cancel', onPress: () => void fromCamera() },
    ],
  });
}
