import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { t } from '@/i18n/i18n';
import { isSuccess } from '@/services/http/isSuccess';
import { failureText, tellFailure } from '@/services/http/tellFailure';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import FeeRow from '@/shared/components/rows/FeeRow';
import AppText from '@/shared/components/text/AppText';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { thunkGetLastSixMonthsHistory } from '@/store/transaction/operations';
import type { MonthlyBill } from '@/store/transaction/TransactionSlice';
import { FIXED_GROUND } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import { buildEvent } from '@/utils/buildEvent';
import { dayOf } from '@/utils/days';
import { formatCurrency } from '@/utils/formatCurrency';
import { isValidNumber } from '@/utils/isValidNumber';
import { today } from '@/utils/vietnamTime';
import type { BillMonth } from './params';
import FeeChart from './parts/FeeChart';
import HistoryScreen from './parts/HistoryScreen';
import { totalOf } from './parts/totalOf';
import { UNLOCKING, useUnlockUsage } from './parts/useUnlockUsage';

const { Call, SMS } = Const.billType;

const money = (amount?: number) => (isValidNumber(amount) ? String(formatCurrency(amount)) : undefined);

const FAILED = 'Chưa tải được cước của bạn.\nBạn thử lại sau ít phút nhé.';

/** Both or neither: half of the services would read as all of them. */
const services = ({ vas, cvqt }: Partial<MonthlyBill>) =>
  isValidNumber(vas) && isValidNumber(cvqt) ? Number(vas) + Number(cvqt) : undefined;

/** What the last six months cost, and what made them cost it. */
export default function DoveChargingHistoryScreen() {
  const dispatch = useAppDispatch();
  const { colors, icons } = useAppTheme();
  const bills = useAppSelector(({ transaction }) => transaction.monthlyHistories);
  const [chosen, setChosen] = useState<number | null>(null);
  const [pulled, setPulled] = useState(false);
  /** Why the bills didn't come; null once they are here. */
  const [failure, setFailure] = useState<string | null>();
  const unlock = useUnlockUsage();
  const later = useLaterMove();
  const busy = { [Call]: useBusy(`${UNLOCKING} ${Call}`), [SMS]: useBusy(`${UNLOCKING} ${SMS}`) };

  const load = useCallback(async () => {
    const reply = await dispatch(thunkGetLastSixMonthsHistory()).unwrap();
    setFailure(isSuccess(reply) ? null : (failureText(reply) ?? FAILED));
    return reply;
  }, [dispatch]);
  useWhileOnTop(() => void load());

  const newest = bills.length - 1;
  const selected = Math.min(chosen ?? newest, newest);
  const cycle = dayjs(dayOf(bills[selected]?.billCycle) || today());
  // What isn't known is no 0 đ.
  const isUnknown = failure !== null && !bills.some(totalOf);
  const bill: Partial<MonthlyBill> = isUnknown ? {} : (bills[selected] ?? {});
  const month: BillMonth = { month: cycle.month(), year: cycle.year() };

  const open = async (type: number, show: (month: BillMonth) => void) => {
    if (await unlock({ ...month, type })) later(() => show(month));
  };

  return (
    <HistoryScreen title={t('Recharging history')}>
      <ScrollPage
        picture="headset"
        contentContainerStyle={styles.content}
        refreshControl={
          <PullToRefresh
            refreshing={pulled}
            color={colors.primary}
            onRefresh={() => {
              setPulled(true);
              void load().then((reply) => {
                setPulled(false);
                if (!isUnknown && !isSuccess(reply)) tellFailure(reply);
              });
            }}
          />
        }
      >
        {isUnknown ? (
          <View style={styles.missing}>
            {failure ? (
              <LoadFailed message={failure} onAgain={() => void load()} />
            ) : (
              <ActivityIndicator accessibilityLabel="Đang tải" color={colors.primary} />
            )}
          </View>
        ) : (
          <FeeChart
            bars={bills.map((one) => ({
              label: `T${dayjs(dayOf(one.billCycle)).month() + 1}`,
              value: totalOf(one),
            }))}
            selected={selected}
            onSelect={setChosen}
          />
        )}
        <AppText kind="secondary18" center style={styles.note}>
          Lưu ý: Thời gian tra cước tối đa là 6 tháng từ thời điểm hiện tại
        </AppText>
        <View style={styles.total}>
          <View style={styles.sum}>
            <AppText>{t('Total charge amount', { month: `T${cycle.format('M/YY')}` })}</AppText>
            <AppText kind="titleS20">{isUnknown ? UNKNOWN : money(totalOf(bill))}</AppText>
          </View>
          <View style={styles.buttons}>
            <DovePrimaryButton
              height={41}
              delta={4}
              title={t('Top up')}
              onPress={() => {
                void buildEvent('cashin_click');
                void buildEvent('fee_cashin_click');
                NavigatorUtil.topUpOwn();
              }}
            />
            <DoveNegativeButton
              height={41}
              delta={4}
              title={t('Top up history')}
              onPress={() => {
                void buildEvent('fee_cashin_history');
                NavigatorUtil.gotoDoveTopUpHistory();
              }}
            />
          </View>
        </View>
        <FeeRow
          locked
          busy={busy[Call]}
          leftIcon={icons.icDovePhone}
          title={t('calls_fee')}
          subtitle={money(bill.call)}
          style={styles.row}
          onPress={() => {
            void buildEvent('fee_call');
            void open(Call, NavigatorUtil.gotoDoveCallUsage);
          }}
        />
        <FeeRow
          locked
          busy={busy[SMS]}
          leftIcon={icons.icDoveService}
          title={t('service_fee')}
          subtitle={money(services(bill))}
          style={styles.row}
          onPress={() => {
            void buildEvent('fee_service');
            void open(SMS, NavigatorUtil.gotoDoveServiceUsage);
          }}
        />
        <FeeRow
          leftIcon={icons.icDovePackage}
          title={t('data_fee')}
          subtitle={money(bill.data)}
          style={styles.row}
          onPress={() => {
            void buildEvent('fee_data');
            NavigatorUtil.gotoDoveDataUsage(month);
          }}
        />
        <FeeRow
          leftIcon={icons.icDovePack}
          title={t('packages_fee')}
          subtitle={money(bill.package)}
          style={styles.row}
          onPress={() => {
            void buildEvent('fee_package');
            NavigatorUtil.gotoDovePackageUsage(month);
          }}
        />
      </ScrollPage>
    </HistoryScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  missing: { minHeight: 220, alignItems: 'center', justifyContent: 'center', gap: 16 },
  note: { fontStyle: 'italic', paddingHorizontal: 40 },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 14,
    borderRadius: 20,
    backgroundColor: FIXED_GROUND,
  },
  sum: { flex: 1, gap: 4 },
  buttons: { width: 152, gap: 12 },
  row: { height: 52 },
});
