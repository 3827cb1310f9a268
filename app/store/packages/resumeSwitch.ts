import { appBridge } from '@/services/appBridge';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isAtWork, noteEnded, ownKey } from '@/services/http/begun';
import { isSuccess } from '@/services/http/isSuccess';
import type { Outcome } from '@/services/http/sendForSure';
import { untilAnswered } from '@/services/http/untilAnswered';
import { withDialogs } from '@/services/withDialogs';
import { readConfig } from '@/store/app/readConfig';
import { once } from '@/utils/once';
import { sleep } from '@/utils/sleep';
import { askPackages, cancellationKey, listOf, registrationKey } from './changePackage';
import { insistOn } from './insisting';
import { keepSwitch, openSwitch } from './openSwitch';
import type { OpenSwitch } from './PackageSwitch';
import { switchOf } from './switchRules';

const PAUSE = 5000;

/** The subscriber has neither package now: they say whether they still want the new one, and see what it costs. */
function offer(open: OpenSwitch) {
  const { what } = open;
  const ask = () =>
    withDialogs(({ dialogs }) =>
      dialogs.showDoveConfirmDialog({
        title: 'Bạn đổi gói chưa xong',
        message: `Gói ${what.oldPackage.packageCode} đã huỷ, nhưng gói ${what.newPackage.code} chưa được đăng ký. Bạn đăng ký tiếp nhé!`,
        options: [
          {
            title: 'Đăng ký tiếp',
            type: 'default',
            onPress: () =>
              openSwitch() &&
              appBridge.NavigatorUtil?.navigate('DoveStepRegisterPackageScreen', {
                ...what,
                isCancelled: true,
              }),
          },
          { title: 'Không cần nữa', type: 'cancel', onPress: () => keepSwitch(what).ends() },
        ],
      }),
    );
  // Meanwhile they may have gone on with it themselves.
  appBridge.NavigatorUtil?.whenFree(() => openSwitch() === open && ask());
}

/** What left just before the app was closed may still be at work. */
const mayStillCome = ({ sentAt }: OpenSwitch) => sentAt !== null && isAtWork(sentAt);

/** `mine` ends when the user wishes another package meanwhile. */
async function look(open: OpenSwitch, mine: ReturnType<typeof insistOn>): Promise<ApiResponse> {
  if (mine.isOver) return { answered: true };
  const reply = await askPackages();
  if (!isSuccess(reply) || openSwitch() !== open) return reply;
  const { what, isRegistering } = open;
  const { oldPackage, newPackage } = what;
  const held = listOf(reply);
  const holds = (code: string) => held.some(({ packageCode }) => packageCode === code);

  const hasCome = holds(newPackage.code);
  if (!hasCome && mayStillCome(open) && (isRegistering || holds(oldPackage.packageCode))) {
    await Promise.race([sleep(PAUSE), mine.told]);
    return look(open, mine);
  }
  for (const key of [cancellationKey(oldPackage.packageCode), registrationKey(newPackage.id)])
    noteEnded(ownKey(key));
  // It may also be that the old one never went, or another one has come.
  if (hasCome || holds(oldPackage.packageCode) || switchOf(newPackage.code, held, readConfig()))
    keepSwitch(what).ends();
  else offer(open);
  return reply;
}

/**
 * The app was closed, or its user has left, in the middle of a switch: what they wished is offered again, once nothing
 * of it can still be at work. Until then the new package isn't sold a second time, nor another one in its place.
 */
export async function resumeSwitch() {
  const open = openSwitch();
  if (!open) return;
  const { id, code } = open.what.newPackage;
  await once(registrationKey(id), async () => {
    let tell: (is: Outcome<unknown>['is']) => void = () => {};
    const mine = insistOn(code, new Promise((done) => (tell = done)));
    void mine.told.then(() => tell(open.isRegistering && mayStillCome(open) ? 'lost' : 'refused'));
    await untilAnswered('open package switch', () => look(open, mine));
    tell('refused');
  });
}
