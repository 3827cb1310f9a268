import { Text } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { sendForSure } from '@/services/http/sendForSure';
import { tellFailure } from '@/services/http/tellFailure';
import {
  emptyPicture,
  showDoveConfirmDialog,
  showDoveNotificationDialog,
} from '@/shared/components/dialog/dialogs';
import { sourceOfMission } from '@/store/community/contestMissionSource';
import type { ClosetItem } from '@/store/dove/DoveSlice';
import { thunkBuyItem } from '@/store/dove/operations';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useAppDispatch } from '@/store/hooks';
import { whenKnown } from '@/store/known/whenKnown';
import { store } from '@/store/store';
import { Styles } from '@/theme/Styles';
import { sameId } from '@/utils/sameId';
import { VirtualCurrencyCoinSpent } from '@/utils/virtualCurrency';
import { actFor, pictureOf } from './costumes';

export const purchaseKey = (itemId = '') => `closet/${itemId}`;

/** Buys a costume once, whatever becomes of the reply. */
export function useBuyCostume(coins: number | undefined, missionOrder: number | undefined) {
  const dispatch = useAppDispatch();

  const buy = async (item: ClosetItem) => {
    const { itemId, name } = item;
    const missionCommunityId = sourceOfMission({ missionOrder });
    const outcome = await sendForSure({
      key: purchaseKey(itemId),
      wish: null,
      spends: true,
      send: () => dispatch(thunkBuyItem({ itemId, missionCommunityId })).unwrap(),
      ask: () => dispatch(thunkGetDoveUser()).unwrap(),
      isDone: ({ data }) =>
        Array.isArray(data?.ownedItems) && data.ownedItems.some((owned) => sameId(owned, itemId)),
      again: () => void buy(item),
      what: `mua ${name}`,
    });
    if (outcome.is === 'refused') tellFailure(outcome.reply);
  };

  const confirm = (item: ClosetItem) => {
    const price = Number(item.priceByCoin) || 0;
    // Coins that nobody knows yet are no reason to refuse: the server counts them.
    if (coins !== undefined && price > coins) {
      showDoveNotificationDialog({
        title: 'Oops!',
        message: emptyPicture('Không đủ xu'),
        confirmText: t('Close'),
        dismissable: false,
      });
      return;
    }
    const picture = pictureOf(item);
    showDoveConfirmDialog({
      title: 'Chắc chắn chưa??',
      image: picture ? { uri: picture } : undefined,
      message: (
        <Text style={[Styles.Text.primary(), { textAlign: 'center' }]}>
          Bạn có muốn mua <Text style={Styles.Text.title()}>{item.name}</Text> không?
        </Text>
      ),
      options: [
        {
          title: 'Đồng ý',
          type: 'default',
          onPress() {
            void buy(item);
            VirtualCurrencyCoinSpent(price, 'outfit');
          },
        },
        { title: 'Huỷ', type: 'cancel' },
      ],
    });
  };

  return (item: ClosetItem) =>
    NavigatorUtil.checkLoggedUser(async () => {
      if (!(await whenKnown(thunkGetDoveUser))) return;
      // The button may be older than the mascot's record: nobody pays for what they own or can't wear.
      const { ownedItems = [], levelCode } = store.getState().dove.pako ?? {};
      const owned = new Set(ownedItems.map(String));
      if (actFor(item, { owned, worn: new Set(), level: levelCode }) === 'buy') confirm(item);
    });
}
