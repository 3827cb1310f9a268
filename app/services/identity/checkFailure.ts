import { t } from '@/i18n/i18n';
import type { ApiError } from '@/services/http/ApiResponse';
import { withDialogs } from '@/services/withDialogs';
import { UNFINISHED, type CheckResult } from '@/store/activation/pictureCheck';

/** Why a check has no result; undefined while it runs and after a success. */
export const errorOf = (result: CheckResult | undefined): ApiError | undefined => {
  if (!result || !('errors' in result) || !result.errors) return undefined;
  return (Array.isArray(result.errors) && (result.errors[0] as ApiError)) || {};
};

/** Says why, with the way out of it: after a lost connection the same pictures may do, else new ones are needed. */
export function tellCheckFailure(
  { code, message }: ApiError,
  ways: { again: () => void; retake: () => void },
) {
  const way =
    code === UNFINISHED
      ? { title: 'Thử lại', onPress: ways.again }
      : { title: 'Chụp lại', onPress: ways.retake };
  setTimeout(
    () =>
      withDialogs(({ dialogs }) =>
        dialogs.showDoveConfirmDialog({
          title: t('Error'),
          message: message || 'Có lỗi xảy ra. Vui lòng thử lại',
          options: [
            { ...way, type: 'default' },
            { title: t('Close'), type: 'cancel' },
          ],
        }),
      ),
    300,
  );
}
