import { GlobalIndicator } from '@/shared/components/common/GlobalIndicator';
import { AuthApi } from '@/services/api/AuthApi';
import { askForLoginCode } from './askForCode';

const PAUSE = 500;

/** Has a code sent to the number and asks for it. `onLoggedIn` runs after a success only. */
export async function loginByOtp(phone: string, onLoggedIn?: () => void) {
  GlobalIndicator.show();
  const reply = await AuthApi.getLoginOtp(phone);
  GlobalIndicator.hide();
  if (reply.data === true) setTimeout(() => askForLoginCode(phone, onLoggedIn), PAUSE);
}
