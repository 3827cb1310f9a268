import { useNavigation } from '@react-navigation/native';
import { settings } from '@/constants/settings';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import type { RegisteredPackage } from '@/services/api/AccountApi';
import { PackageApi, type Package } from '@/services/api/PackageApi';
import { appBridge } from '@/services/appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import { tellFailure, tellUntold } from '@/services/http/tellFailure';
import { whileBusy } from '@/services/whileBusy';
import {
  askToBuy,
  goodNews,
  showDoveConfirmDialog,
  showDoveNotificationDialog,
} from '@/shared/components/dialog/dialogs';
import { mainBalance } from '@/store/account/mainBalance';
import { initPackages, thunkGetProfile } from '@/store/account/operations';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { fetchConfig } from '@/store/app/operations';
import { readConfig } from '@/store/app/readConfig';
import { useAppDispatch } from '@/store/hooks';
import { whenKnown } from '@/store/known/whenKnown';
import {
  cancelForSure,
  refreshAccount,
  registerForSure,
  registrationKey,
  untilWhen,
} from '@/store/packages/changePackage';
import { switchOf } from '@/store/packages/switchRules';
import { buildEvent } from '@/utils/buildEvent';
import { formatCurrency } from '@/utils/formatCurrency';
import { once } from '@/utils/once';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { isBehind } from '@/utils/whenBehind';
import { parseBoolean } from '@/utils/parseBoolean';
import { wholeAmount } from '@/utils/wholeAmount';
import { tellTooPoor } from './tellTooPoor';

interface Given {
  pack: Package | null;
  /** Where the subscriber heard of it; goes along with the registration. */
  ref?: string;
  /** The contest's mission that a registration counts for. */
  missionCommunityId?: string | null;
  /** Label of the button under a registration that went well. */
  registeredTitle?: string;
  /** Leaves the screen after a registration; one step back without it. */
  onRegistered?: () => void;
}

/** What the page doesn't show, and nobody may overlook who pays: they have the package by now, or it has another price. */
function newsOf({ code, price }: Package, shown: Package, registered: RegisteredPackage[]) {
  const held = !shown.registered && registered.find(({ packageCode }) => packageCode === code);
  const inUse = held ? `Bạn đang sử dụng gói cước ${code}${untilWhen(held.expireTime)}. ` : '';
  const isPriced = (wholeAmount(price) || 0) === (wholeAmount(shown.price) || 0);
  return isPriced ? inUse : `${inUse}Gói ${code} hiện có giá ${formatCurrency(wholeAmount(price))}. `;
}

/** Registers and cancels the package in view: the questions before, the outcome, and the account brought up to date. */
export function usePackageActions(given: Given) {
  const { pack, ref, missionCommunityId = null } = given;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const later = useLaterMove();
  const phone = useMyPhoneNumber();
  const checking = `package/check/${String(pack?.id)}`;
  const isChecking = useBusy(checking);
  const isRegistering = useBusy(registrationKey(pack?.id));
  const leave = () => later(() => navigation.goBack());

  const showDone = ({ code }: Package, message: string, button = t('Return'), onPress = leave) => {
    const { rudivoVoteCta: vote, rudivoVoteLink: link } = readConfig();
    const title = t('Successful');
    if (typeof vote === 'string' && vote && settings.votePackages.includes(code))
      showDoveConfirmDialog({
        title,
        ...goodNews(message),
        dismissable: false,
        options: [
          {
            title: vote,
            type: 'default',
            onPress: () => appBridge.NavigatorUtil?.gotoDeepLink(String(link)),
          },
          { title: button, type: 'cancel', onPress },
        ],
      });
    else
      showDoveNotificationDialog({
        title,
        ...goodNews(message),
        dismissable: false,
        confirmText: button,
        onConfirm: onPress,
      });
  };

  const registerPackage = async (chosen: Package): Promise<boolean> => {
    const again = () => void registerPackage(chosen);
    const outcome = await whileBusy(() => registerForSure({ pack: chosen, ref, missionCommunityId, again }));
    if (outcome.is !== 'done') return false;
    if (!parseBoolean(chosen.registered)) void buildEvent('package_success', { code: chosen.code });
    const message =
      outcome.reply?.message || `${t('Sign up for a package')} ${chosen.title ?? ''} ${t('successful')}`;
    showDone(
      chosen,
      message,
      given.registeredTitle,
      given.onRegistered && (() => later(given.onRegistered!)),
    );
    await refreshAccount();
    return true;
  };

  const cancelPackage = async (chosen: Package, fromButton = false): Promise<boolean> => {
    const { code, title = '' } = chosen;
    const again = () => void cancelPackage(chosen, fromButton);
    const outcome = await whileBusy(() => cancelForSure({ code, reason: `Hủy gói ${code}`, again }));
    if (outcome.is !== 'done') return false;
    if (fromButton) recordCTEvent('trangchu_chitietgoi', { ma_goi: code, huy_dang_ky: 'Yes' });
    const message =
      outcome.reply?.message || `${t('Unsubscribe for a package')} "${title}" ${t('successful')}`;
    showDone(chosen, message);
    await refreshAccount();
    return true;
  };

  /** Asks with the words for what becomes of the package in use. */
  const askToRegister = (chosen: Package, registered: RegisteredPackage[], news: string) => {
    const { code } = chosen;
    const change = switchOf(code, registered, readConfig());
    const register = () => void registerPackage(chosen);
    if (!change)
      return askToBuy({
        title: 'Đăng ký gói cước',
        message: `${news}Bạn có chắc chắn muốn đăng ký gói cước ${code} cho thuê bao ${phone ?? ''} không?`,
        options: [
          { title: t('Register'), type: 'default', onPress: register },
          { title: 'Để sau', type: 'cancel' },
        ],
      });
    const { packageCode, expireTime = '' } = change.old;
    if (change.way === 'replaced')
      return askToBuy({
        title: 'Xác nhận đăng ký gói',
        message: `${news}Bạn đang sử dụng gói cước ${packageCode}${untilWhen(expireTime)}, bạn có đồng ý hủy gói ${packageCode} để đăng ký gói ${code} không ?`,
        options: [
          { title: 'Xác nhận', type: 'default', onPress: register },
          { title: 'Hủy', type: 'cancel' },
        ],
      });
    const { id, efficiency_text, price, efficiency, efficiencyType } = chosen;
    return appBridge.NavigatorUtil?.navigate('DoveStepRegisterPackageScreen', {
      oldPackage: { packageCode, expireTime },
      newPackage: { id, code, efficiency_text, price, efficiency, efficiencyType },
      ref,
      missionCommunityId,
    });
  };

  const checkAndAsk = async (shown: Package) => {
    // The configuration tells which packages take each other's place.
    if (!(await whenKnown(fetchConfig))) return;
    // The page may be older than the price. What is in use now decides on the question, and tells later whether a lost
    // registration was done.
    const [detail, profile, inUse] = await Promise.all([
      PackageApi.getPackageDetail(shown.id, null, missionCommunityId),
      dispatch(thunkGetProfile()),
      dispatch(initPackages()),
    ]);
    if (!navigation.isFocused() || isBehind() || !thunkGetProfile.fulfilled.match(profile)) return;
    const { data: chosen } = detail;
    if (!chosen) return tellUntold(detail);
    const { data } = profile.payload;
    if (!Array.isArray(data)) return tellFailure(profile.payload);
    // On a guess, the package in use might be paid for and lost without a question.
    const registered = appBridge.store?.getState().account.registeredPackages;
    if (
      initPackages.fulfilled.match(inUse) &&
      (inUse.payload.answered === false || (!registered && !isSuccess(inUse.payload)))
    )
      return tellFailure(inUse.payload);
    const news = newsOf(chosen, shown, registered ?? []);
    if (mainBalance(data) < wholeAmount(chosen.price)) return tellTooPoor(news);
    return askToRegister(chosen, registered ?? [], news);
  };

  const askToCancel = (chosen: Package) =>
    showDoveConfirmDialog({
      title: t('Confirm'),
      message: `Bạn có chắc muốn huỷ đăng ký gói cước ${chosen.title ?? ''}`,
      options: [
        {
          title: t('Ok'),
          type: 'default',
          onPress: () => appBridge.NavigatorUtil?.checkVelkorUser(() => void cancelPackage(chosen, true)),
        },
        { title: 'Đóng', type: 'cancel' },
      ],
    });

  return {
    busy: isChecking || isRegistering,
    register: () =>
      pack && appBridge.NavigatorUtil?.checkVelkorUser(() => void once(checking, () => checkAndAsk(pack))),
    cancel: () => pack && askToCancel(pack),
  };
}
