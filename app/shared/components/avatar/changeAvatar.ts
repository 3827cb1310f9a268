import { GlobalSettings } from '@/constants/GlobalSettings';
import { t } from '@/i18n/i18n';
import type { PickedImage } from '@/platform/imagePicker/types';
import { AccountApi } from '@/services/api/AccountApi';
import { CommonApi } from '@/services/api/CommonApi';
import { appBridge } from '@/services/appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import { pickPhoto } from '@/services/pickPhoto';
import { tellUntold } from '@/services/http/tellFailure';
import type { ConfirmDialogParams, NotificationDialogParams } from '../dialog/types';

export interface AvatarDialogs {
  confirm: (params: ConfirmDialogParams) => void;
  notify: (params: NotificationDialogParams) => void;
}

/** What the upload service files pictures of people under. */
const AVATAR = 5;
async function upload({ notify }: AvatarDialogs, photo: PickedImage | null, userId: unknown) {
  if (!photo) return;
  // Somebody else may have logged in since the picture was chosen.
  const isSameUser = () => String(GlobalSettings.UserId) === String(userId);
  const { uri, type, name } = photo;
  appBridge.GlobalIndicator?.show();
  const stored = await CommonApi.uploadFiles([{ uri, type, name }], AVATAR);
  const avatar = isSuccess(stored) ? stored.data?.[0] : undefined;
  const updated = avatar && isSameUser() ? await AccountApi.updateInfo({ avatar }) : stored;
  appBridge.GlobalIndicator?.hide();
  if (!isSameUser()) return;
  if (!avatar || !isSuccess(updated)) return tellUntold(updated, 'Chưa đổi được ảnh. Bạn thử lại nhé!');
  notify({ title: t('Success'), message: t('Change avatar successfully'), confirmText: t('Close') });
  appBridge.store?.dispatch(appBridge.AccountActions!.updateUserInfo({ avatar }));
}

/** Lets the user take or choose a picture, stores it and shows it wherever their avatar is. */
export function changeAvatar(dialogs: AvatarDialogs) {
  const userId = GlobalSettings.UserId;

  const from = async (place: 'photos' | 'camera', maxSize: number) =>
    upload(dialogs, await pickPhoto(place, { maxSize, quality: 0.5 }, dialogs.notify), userId);

  dialogs.confirm({
    title: t('Change avatar'),
    message: t('Pick photo from'),
    options: [
      { title: t('Photo library'), type: 'default', onPress: () => void from('photos', 1024) },
      { title: t('Camera'), type: 'cancel', onPress: () => void from('camera', 2048) },
    ],
  });
}
