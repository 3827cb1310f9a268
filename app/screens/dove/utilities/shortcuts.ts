import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { showCareDialog } from '@/shared/components/dialog/careDialog';
import { showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import { useSimActivation } from '@/shared/useSimActivation';
import { useNeedConfirmND13 } from '@/store/account/consent';
import { useMyPhoneNumber, useVelkorUser } from '@/store/account/selectors';
import { useConfig } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { parseBoolean } from '@/utils/parseBoolean';

export interface Shortcut {
  title: string;
  icon: number;
  onPress: () => void;
}

interface Page {
  title?: string;
  url?: string;
  fullscreen?: unknown;
}

const { navigate } = NavigatorUtil;

const tellLinked = () =>
  showDoveResponseDialog({
    type: 'success',
    title: 'Thông báo',
    messageText: 'Bạn đã là cư dân Velkor rồi nha',
  });

/** What subscribers come for most. */
export function useFavourites(): Shortcut[] {
  const { icons } = useAppTheme();
  const isSubscriber = useVelkorUser();
  const myPhone = useMyPhoneNumber() ?? '';
  const { userNeedConfirmND13, acceptedTime } = useNeedConfirmND13();
  const activate = useSimActivation();
  const { nd13Url, boSungGiayTo } = useConfig() as { nd13Url?: unknown; boSungGiayTo?: unknown };
  const papers: Page = isJSONStringified(boSungGiayTo) ? (JSON.parse(boSungGiayTo) as Page) : {};

  const all: (Shortcut | false)[] = [
    {
      title: t('Top up'),
      icon: icons.icDoveWallet,
      onPress() {
        buildEvent('cashin_click');
        navigate('DoveTopUpScreen', { card: 'bank' });
      },
    },
    { title: t('Top up data'), icon: icons.icDovePackage, onPress: () => navigate('DoveStoreScreen') },
    {
      title: t('Buy stractch card'),
      icon: icons.icDoveCard,
      onPress: () => navigate('DoveTopUpScreen', { card: 'scratch_card' }),
    },
    {
      title: t('Check fee'),
      icon: icons.icDoveLookup,
      onPress() {
        buildEvent('fee_check');
        navigate('DoveChargingHistoryScreen');
      },
    },
    { title: t('My benefits'), icon: icons.icDoveGift, onPress: () => navigate('DoveVoucherScreen') },
    { title: t('buy_sim'), icon: icons.icDoveBuySim, onPress: () => NavigatorUtil.goToDoveMuaSim() },
    activate !== null && { title: t('ActiveSim'), icon: icons.icDoveActiveSim, onPress: activate },
    Boolean(userNeedConfirmND13 || acceptedTime) && {
      title: t('Confirm decree 13'),
      icon: icons.icDoveUtilities,
      onPress: () => NavigatorUtil.gotoDoveConfirmDecree({ myPhone, nd13Url: String(nd13Url ?? '') }),
    },
    {
      title: t('Sync Velkor'),
      icon: icons.ic_sync_velkor,
      onPress: () => (isSubscriber ? tellLinked() : navigate('DoveLinkPhoneGAFScreen')),
    },
    isSubscriber &&
      Boolean(papers.url) && {
        title: 'Bổ sung giấy tờ',
        icon: icons.icDoveAddPaper,
        onPress: () =>
          NavigatorUtil.gotoDoveWebViewScreen({
            title: papers.title,
            url: papers.url,
            fullscreen: parseBoolean(papers.fullscreen),
          }),
      },
  ];
  return all.filter((one) => one !== false);
}

/** Who and what helps. */
export function useSupport(): Shortcut[] {
  const { icons } = useAppTheme();
  return [
    { title: t('Chăm sóc khách hàng'), icon: icons.icDovePhoneSupport, onPress: showCareDialog },
    {
      title: t('Lookup order'),
      icon: icons.icDoveTruck,
      onPress: () => NavigatorUtil.gotoDoveLookupOrderScreen(),
    },
    { title: t('Pako AI'), icon: icons.icDovePakoAi, onPress: () => NavigatorUtil.openPakoAI() },
    {
      title: t('term_and_condition'),
      icon: icons.icDoveTerm,
      onPress: () => navigate('DoveTermAndConditionScreen'),
    },
  ];
}
