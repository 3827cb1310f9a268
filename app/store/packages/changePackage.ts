import { AccountApi, type RegisteredPackage } from '@/services/api/AccountApi';
import { PackageApi } from '@/services/api/PackageApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { appBridge } from '@/services/appBridge';
import { rowsOf } from '@/services/http/rowsOf';
import { sendForSure, type Outcome } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import { t } from '@/i18n/i18n';
import { withDialogs } from '@/services/withDialogs';
import { readDate } from '@/utils/readDate';
import { readDayFirst } from '@/utils/readDayFirst';
import { sameLogin } from '@/utils/sameLogin';
import { initPackages, thunkGetProfile } from '../account/operations';
import { loadProfile } from '../loyalty/loadProfile';
import { endOthers } from './insisting';
import type { PackageToBuy } from './PackageSwitch';

type Answer = Awaited<ReturnType<typeof AccountApi.getRegisteredPackages>>;

/** Brings packages and balances up to date after a change, each step once the one before has its answer. */
export async function refreshAccount() {
  await AccountApi.forceUpdate();
  await appBridge.store?.dispatch(initPackages());
  await appBridge.store?.dispatch(thunkGetProfile());
  // Packages promise Zorbit, too.
  await appBridge.store?.dispatch(loadProfile());
}

/** The packages in use, as the server knows them now. An answer without the list is none. */
export async function askPackages(): Promise<Answer> {
  await AccountApi.forceUpdate();
  const reply = await AccountApi.getRegisteredPackages();
  return Array.isArray(reply.data?.package) ? reply : { ...reply, status: 'error' };
}

const find = (list: RegisteredPackage[], code: string) =>
  list.find(({ packageCode }) => packageCode === code);
export const listOf = (answer: Answer) => rowsOf<RegisteredPackage>(answer.data?.package, 'packageCode');
const endOf = ({ expireTime }: RegisteredPackage) => readDayFirst(expireTime) ?? readDate(expireTime);

/** Tells from a later answer whether a package has come: it is new there, or it runs longer than before. */
export function hasCome(code: string) {
  const before = find(appBridge.store?.getState().account.registeredPackages ?? [], code);
  return (answer: Answer) => {
    const now = find(listOf(answer), code);
    if (!now || !before) return Boolean(now);
    const [then, end] = [endOf(before), endOf(now)];
    return Boolean(then && end?.isAfter(then));
  };
}

/** These actions answer with `data` true and with nothing else. */
function inEarnest(outcome: Outcome<ApiResponse<boolean>>): Outcome<ApiResponse<boolean>> {
  if (outcome.is !== 'done' || !outcome.reply || outcome.reply.data === true) return outcome;
  tellUntold(outcome.reply);
  return { is: 'refused', reply: outcome.reply };
}

/** Under this key a registration shows as busy, whichever screen has started it. */
export const registrationKey = (id: unknown) => `package/register/${String(id)}`;
export const cancellationKey = (code: string) => `package/cancel/${code}`;

const tellOther = (other: { code: string; hasCome: boolean }, code: string) =>
  withDialogs(({ dialogs }) =>
    dialogs.showDoveNotificationDialog({
      title: other.hasCome
        ? `Gói ${other.code} đã đăng ký xong`
        : `Chưa rõ gói ${other.code} đã đăng ký chưa`,
      message: `Vì vậy Velkor chưa đăng ký gói ${code}. Bạn xem lại các gói đang dùng trước nhé!`,
      confirmText: t('Close'),
    }),
  );

interface Registration {
  pack: PackageToBuy;
  ref?: unknown;
  missionCommunityId?: string | null;
  again: () => void;
  /** Sends it in a way of its own. */
  send?: () => Promise<ApiResponse<boolean>>;
}

export async function registerForSure({ pack, ref, missionCommunityId, again, send }: Registration) {
  const once = () =>
    PackageApi.registerPackage(pack.id, undefined, undefined, false, ref, missionCommunityId, pack);
  return inEarnest(
    await sendForSure({
      key: registrationKey(pack.id),
      wish: null,
      spends: 'again',
      send: async () => {
        const isHere = sameLogin();
        const other = await endOthers(pack.code);
        // Meanwhile somebody else may have logged in, who would pay for it.
        if (isHere() && !other) return (send ?? once)();
        if (isHere() && other) tellOther(other, pack.code);
        return { status: 'error', errors: null };
      },
      ask: askPackages,
      isDone: hasCome(pack.code),
      again,
      what: `đăng ký gói ${pack.code}`,
    }),
  );
}

/** After a package's name: until when it holds, where the server says that. */
export const untilWhen = (expireTime?: string | null) => (expireTime ? `, hiệu lực đến ${expireTime}` : '');

export async function cancelForSure({
  code,
  reason,
  again,
}: Record<'code' | 'reason', string> & { again: () => void }) {
  return inEarnest(
    await sendForSure({
      key: cancellationKey(code),
      wish: null,
      spends: true,
      send: () => PackageApi.cancelPackage(code, reason),
      ask: askPackages,
      isDone: (answer) => !find(listOf(answer), code),
      again,
      what: `huỷ gói ${code}`,
    }),
  );
}
