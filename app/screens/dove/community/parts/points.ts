import { formatCurrency } from '@/utils/formatCurrency';
import { wholeAmount } from '@/utils/wholeAmount';

/** "1.280 điểm"; what is no number counts as 0. */
export const points = (value: unknown) => `${formatCurrency(wholeAmount(value), true)} điểm`;

/** What a small badge has room for. */
export const short = (count: number) => (count > 99 ? '99+' : String(count));
