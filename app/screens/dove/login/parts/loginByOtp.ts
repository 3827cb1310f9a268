import { GlobalSettings } from '@/constants/GlobalSettings';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { AuthApi } from '@/services/api/AuthApi';
import { tellUntold } from '@/services/http/tellFailure';
import { NO_CODE } from '@/store/account/completeLogin';
import { sameLogin } from '@/utils/sameLogin';
import { sleep } from '@/utils/sleep';
import { askForLoginCode } from './askForCode';

const PAUSE = 500;

interface Awaited {
  phone: string;
  /** The server hasn't answered yet. */
  isOut: boolean;
}
/** Whose code is to come. */
let awaited: Awaited | undefined;

/** Whoever has gone on from here would wonder what a code is for. */
const isLoginInView = () =>
  ['DoveHomeLoginScreen', 'DovePhoneLoginScreen'].includes(GlobalSettings.activeScreen);

/** The number has been changed: what comes for the former one concerns nobody any more. */
export function forgetNumber() {
  if (awaited?.isOut) GlobalIndicator.hide();
  awaited = undefined;
}

/** Has one code sent to the number and asks for it. `onLoggedIn` runs after a success only. */
export async function loginByOtp(phone: string, onLoggedIn?: () => void) {
  if (awaited?.phone === phone) {
    // Who has left the busy sign and presses again sees that it is still on its way.
    if (awaited.isOut) GlobalIndicator.show();
    return;
  }
  const mine: Awaited = { phone, isOut: true };
  awaited = mine;
  const isHere = sameLogin();
  GlobalIndicator.show();
  const reply = await AuthApi.getLoginOtp(phone);
  if (awaited !== mine) return;
  mine.isOut = false;
  GlobalIndicator.hide();
  if (reply.data === true) {
    await sleep(PAUSE);
    // The phone may have recognised the user's face meanwhile.
    if (awaited === mine && isHere() && isLoginInView()) askForLoginCode(phone, onLoggedIn);
  } else tellUntold(reply, NO_CODE);
  if (awaited === mine) awaited = undefined;
}
