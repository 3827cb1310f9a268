import { GlobalIndicator } from '@/shared/components/loading/GlobalIndicator';
import { AuthApi } from '@/services/api/AuthApi';
import { tellUntold } from '@/services/http/tellFailure';
import { sleep } from '@/utils/sleep';
import { askForLoginCode } from './askForCode';

const PAUSE = 500;
let running = false;

/** Has one code sent to the number and asks for it. `onLoggedIn` runs after a success only. */
export async function loginByOtp(phone: string, onLoggedIn?: () => void) {
  if (running) return;
  running = true;
  GlobalIndicator.show();
  const reply = await AuthApi.getLoginOtp(phone);
  GlobalIndicator.hide();
  if (reply.data === true) {
    await sleep(PAUSE);
    askForLoginCode(phone, onLoggedIn);
  } else tellUntold(reply, 'Chưa gửi được mã OTP. Bạn thử lại nhé!');
  running = false;
}
