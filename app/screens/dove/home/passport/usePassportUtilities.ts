import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useSimActivation } from '@/shared/useSimActivation';
import { useVelkorUser } from '@/store/account/selectors';
import { useSwitch } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import type { Utility } from '../parts/UtilityPages';

/** Subscribers top up most; whoever has no number yet is led to one first. `event`: the assistant was asked from here. */
export function usePassportUtilities(event: string): Utility[] {
  const { icons } = useAppTheme();
  const isSubscriber = useVelkorUser();
  const activate = useSimActivation();
  const hasSale = useSwitch('SALE_TOP_UP');

  const care: Utility[] = [
    {
      title: t('Top up'),
      icon: icons.icDoveWallet,
      onSale: isSubscriber && hasSale,
      onPress: () => NavigatorUtil.topUpOwn(),
    },
    {
      title: t('Check fee'),
      icon: icons.icDoveLookup,
      onPress: () => NavigatorUtil.navigate('DoveChargingHistoryScreen'),
    },
    {
      title: t('Top up history'),
      icon: icons.icDoveTimer,
      onPress: () => NavigatorUtil.navigate('DoveTopUpHistoryScreen'),
    },
  ];
  const sims: Utility[] = [
    { title: t('buy_sim'), icon: icons.icDoveBuySim, onPress: () => NavigatorUtil.goToDoveMuaSim() },
  ];
  if (activate) sims.push({ title: t('ActiveSim'), icon: icons.icDoveActiveSim, onPress: activate });
  const assistant: Utility = {
    title: t('Pako AI'),
    icon: icons.icDovePakoAi,
    onPress: () => NavigatorUtil.openPakoAI(event),
  };
  return [...(isSubscriber ? [...care, ...sims] : [...sims, ...care]), assistant];
}
