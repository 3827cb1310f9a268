import { GlobalSettings } from '@/constants/GlobalSettings';
import { t } from '@/i18n/i18n';
import { AuthApi } from '@/services/api/AuthApi';
import { tellUntold } from '@/services/http/tellFailure';
import { BiometricsUtil } from '@/services/BiometricsUtil';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { store } from '@/store/store';
import { samePhone } from '@/utils/samePhone';
import { askForLoginCode } from './askForCode';
import { completeLogin, NOT_IN, sessionOf } from '@/store/account/completeLogin';

const tell = (message: string) =>
  showDoveNotificationDialog({ title: t('alert'), message, confirmText: t('Ok'), onConfirm: () => {} });

const signAndLogin = async (phone: string, challenge: string, id: number) => {
  const signature = await BiometricsUtil.createBioMetricsSignature('Đăng nhập', challenge);
  // The user closed the phone's prompt: nothing was signed, so there is nothing to send.
  if (!signature) return;
  const reply = await AuthApi.loginWithBiometrics(signature, id);
  const session = sessionOf(reply);
  if (session) completeLogin(session);
  else if (reply.status === 2 || reply.status === '2') askForLoginCode(phone);
  else tellUntold(reply, NOT_IN);
};

let running = false;

/** Logs in with the key that the user's face or finger unlocks. Only one attempt runs at a time. */
export async function loginByBiometrics(phone: string) {
  if (running) return;
  if (GlobalSettings.ApiSecret) return tell('Đã đăng nhập rồi!');
  const { account, app } = store.getState();
  // Right after the start, only the stored state knows it.
  const id = Number(GlobalSettings.BiometricsId ?? account.biometricId ?? 0);
  if (!(id > 0) || !samePhone(phone, account.biometricPhone)) {
    const byFace = BiometricsUtil.isFace(app.biometryType);
    return tell(t(byFace ? 'error_biometry_faceid' : 'error_biometry_fingerprint'));
  }
  running = true;
  GlobalIndicator.show();
  try {
    const reply = await AuthApi.getChallengeBiometrics(id);
    if (reply.data) await signAndLogin(phone, String(reply.data), id);
    else tellUntold(reply, NOT_IN);
  } catch {
    tell('Xảy ra lỗi khi đăng nhập');
  } finally {
    running = false;
    GlobalIndicator.hide();
  }
}
