import { GlobalSettings } from '@/constants/GlobalSettings';
import { GlobalIndicator } from '@/shared/components/loading/GlobalIndicator';
import { AuthApi } from '@/services/api/AuthApi';
import { tellUntold } from '@/services/http/tellFailure';
import { NO_CODE } from '@/store/account/completeLogin';
import { sleep } from '@/utils/sleep';
import { askForLoginCode } from './askForCode';

const PAUSE = 500;
let running = false;

/** Has one code sent to the number and asks for it. `onLoggedIn` runs after a success only. */
export async function loginByOtp(phone: string, onLoggedIn?: () => void) {
  if (running) return;
  running = true;
  const user = GlobalSettings.UserId;
  GlobalIndicator.show();
  const reply = await AuthApi.getLoginOtp(phone);
  GlobalIndicator.hide();
  if (reply.data === true) {
    await sleep(PAUSE);
    // The phone may have recognised the user's face meanwhile.
    if (GlobalSettings.UserId === user) askForLoginCode(phone, onLoggedIn);
  } else tellUntold(reply, NO_CODE);
  running = false;
}
