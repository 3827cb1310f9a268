import { t } from '@/i18n/i18n';
import type { PickedImage } from '@/platform/imagePicker/types';
import { AccountApi } from '@/services/api/AccountApi';
import { CommonApi } from '@/services/api/CommonApi';
import { appBridge } from '@/services/appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import { pickPhoto } from '@/services/pickPhoto';
import { tellUntold } from '@/services/http/tellFailure';
import { lastWish } from '@/services/http/lastWish';
import { sameLogin } from '@/utils/sameLogin';
import type { ConfirmDialogParams, NotificationDialogParams } from '../dialog/types';

export interface AvatarDialogs {
  confirm: (params: ConfirmDialogParams) => void;
  notify: (params: NotificationDialogParams) => void;
}

/** What the upload service files pictures of people under. */
const AVATAR = 5;

/** The picture chosen last is the one that stays, however long an earlier one is on its way. */
async function upload({ notify }: AvatarDialogs, photo: PickedImage | null, isSameUser: () => boolean) {
  // Somebody else may have logged in since the picture was chosen.
  if (!photo || !isSameUser()) return;
  const { uri, type, name } = photo;
  const outcome = await lastWish({
    key: 'avatar',
    wish: uri,
    prepare: () => CommonApi.uploadFiles([{ uri, type, name }], AVATAR),
    async send(_isWanted, stored) {
      const avatar = isSuccess(stored) ? stored.data?.[0] : undefined;
      if (!avatar) return { reply: stored };
      const reply = await AccountApi.updateInfo({ avatar });
      // What the server has now is shown, also when another picture follows.
      if (isSuccess(reply) && isSameUser())
        appBridge.store?.dispatch(appBridge.AccountActions!.updateUserInfo({ avatar }));
      return { reply, avatar };
    },
  });
  if (!outcome || !isSameUser()) return;
  if (!outcome.avatar || !isSuccess(outcome.reply))
    return tellUntold(outcome.reply, 'Chưa đổi được ảnh. Bạn thử lại nhé!');
  notify({ title: t('Success'), message: t('Change avatar successfully'), confirmText: t('Close') });
}

/** Lets the user take or choose a picture, stores it and shows it wherever their avatar is. */
export function changeAvatar(dialogs: AvatarDialogs) {
  const isSameUser = sameLogin();

  const from = async (place: 'photos' | 'camera', maxSize: number) =>
    upload(dialogs, await pickPhoto(place, { maxSize, quality: 0.5 }, dialogs.notify), isSameUser);

  dialogs.confirm({
    title: t('Change avatar'),
    message: t('Pick photo from'),
    options: [
      { title: t('Photo library'), type: 'default', onPress: () => void from('photos', 1024) },
      { title: t('Camera'), type: 'cancel', onPress: () => void from('camera', 2048) },
    ],
  });
}
