import { useCallback } from 'react';
import { Const } from '@/constants/Const';
import { useReturn } from '@/hooks/useReturn';
import DayList from '@/shared/components/lists/DayList';
import type { UsageDetailRecord } from '@/store/transaction/TransactionSlice';
import { clockOf } from '@/utils/clockOf';
import { formatCurrency } from '@/utils/formatCurrency';
import type { BillMonth } from '../params';
import HistoryRow, { type HistoryIcon } from './HistoryRow';
import { useContactNames } from './useContactNames';
import { asDuration, asVolume } from './usageTexts';
import { useUsage } from './useUsage';

interface Kind {
  type: number;
  icon: HistoryIcon;
  title: (row: UsageDetailRecord, nameOf: (number?: string) => string) => string | undefined;
  /** Below the title. */
  note: (row: UsageDetailRecord) => string;
  /** Below the price. */
  measure?: (row: UsageDetailRecord) => string;
  /** Whom the subscriber talked to: it takes a code, and the phone's contacts give the names. */
  personal?: boolean;
}

const { Call, SMS, Service, Data, Package } = Const.billType;
const clock = ({ time }: UsageDetailRecord) => clockOf(time);
/** The second line stays free. */
const blank = () => ' ';

const kinds = {
  call: {
    type: Call,
    icon: 'icDoveCallUsage',
    title: ({ receiver }, nameOf) => nameOf(receiver),
    note: clock,
    measure: ({ duration }) => asDuration(duration),
    personal: true,
  },
  sms: {
    type: SMS,
    icon: 'icDoveSmsUsage',
    title: ({ receiver }, nameOf) => nameOf(receiver),
    note: clock,
    personal: true,
  },
  service: { type: Service, icon: 'icDoveServiceUsage', title: ({ name }) => name, note: blank },
  data: {
    type: Data,
    icon: 'icDoveDataUsage',
    title: () => 'Velkor-Internet',
    note: blank,
    measure: ({ volume }) => asVolume(volume),
  },
  package: { type: Package, icon: 'icDovePackageUsage', title: ({ name }) => name, note: clock },
} satisfies Record<string, Kind>;

interface Props extends BillMonth {
  kind: keyof typeof kinds;
  /** Asks again when the user comes back to the screen. */
  renews?: boolean;
}

/** What one bill month's calls, messages, data, packages or services cost, by day. */
export default function UsageList({ kind, month, year, renews = false }: Props) {
  const { type, icon, title, note, measure, personal = false }: Kind = kinds[kind];
  const nameOf = useContactNames(personal);
  const list = useUsage(type, { month, year }, personal);
  useReturn(() => renews && void list.reload());
  const row = useCallback(
    (record: UsageDetailRecord) => (
      <HistoryRow
        icon={icon}
        leftTitle={title(record, nameOf)}
        leftSubtitle={note(record)}
        rightTitle={String(formatCurrency(record.charge))}
        rightSubtitle={measure?.(record)}
      />
    ),
    [icon, title, note, measure, nameOf],
  );
  return <DayList list={list} row={row} foot="headset" />;
}
