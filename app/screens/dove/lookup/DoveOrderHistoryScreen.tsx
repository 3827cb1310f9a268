import { useList } from '@/hooks/useList';
import { useReturn } from '@/hooks/useReturn';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import DayPage from '@/shared/components/layout/DayPage';
import ServerList from '@/shared/components/lists/ServerList';
import { useAppTheme } from '@/theme/useAppTheme';
import OrderRow from './parts/OrderRow';
import { useOrderNews } from './parts/useOrderRecord';
import { readOrders } from '@/shared/orders/readOrder';

const row = (order: SimOrder) => (
  <OrderRow
    order={{ ...order, paymentStatusStr: order.paymentStatusStr ?? '' }}
    status={order.statusString}
    time={order.genDate}
  />
);

/** Every SIM order of whoever is logged in. */
export default function DoveOrderHistoryScreen() {
  const { icons } = useAppTheme();
  const list = useList<SimOrder>(
    async () => {
      const reply = await SubscriberApi.listOrder('');
      return isSuccess(reply) ? { rows: readOrders(reply.data) } : null;
    },
    { idOf: ({ orderCode }) => orderCode },
  );
  useOrderNews(list.change);
  useReturn(() => void list.reload());
  return (
    <DayPage
      title="Lịch sử đặt hàng"
      rightIcon={icons.icSearch}
      rightLabel={t('Lookup order')}
      onPressRightIcon={() => NavigatorUtil.gotoDoveLookupOrderScreen()}
    >
      <ServerList list={list} row={row} rowHeight={140} gap={16} whole foot="parcel" />
    </DayPage>
  );
}
