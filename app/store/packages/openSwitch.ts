import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import type { RootState } from '@/store/RootState';
import { serverNow } from '@/utils/serverTime';
import { PackageAction } from './PackageSlice';
import type { PackageSwitch } from './PackageSwitch';

const userNow = () => String(GlobalSettings.UserId ?? '');

/** What the user had begun and not ended. */
export const openSwitch = () =>
  (appBridge.store?.getState() as RootState | undefined)?.packageReducer.openSwitches.find(
    ({ user }) => user === userNow(),
  );

/** Keeps a switch of the user in step with what has been sent and answered. */
export function keepSwitch(what: PackageSwitch) {
  const user = userNow();
  const keep = (sentAt: number | null, isRegistering = false) =>
    void appBridge.store?.dispatch(PackageAction.keepSwitch({ user, what, sentAt, isRegistering }));
  return {
    cancels: () => keep(serverNow()),
    registers: () => keep(serverNow(), true),
    /** Nothing is under way any more, and the new package isn't there. */
    rests: () => keep(null),
    ends: () => void appBridge.store?.dispatch(PackageAction.endSwitch(user)),
  };
}
