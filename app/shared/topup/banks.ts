import type { Bank } from '@/services/api/CommonApi';
import { sameId } from '@/utils/sameId';

export const [DOMESTIC, INTERNATIONAL] = [0, 1];

const isOf = (type: number) => (bank: Bank) => Number(bank.type) === type;

/** The ways to pay: the gateway's own code, cards of Vietnamese banks, and international ones. */
export function groupBanks(banks: Bank[]) {
  const vnpay = banks.find(({ name }) => String(name).toLowerCase().includes('vnpay'));
  return {
    vnpay,
    domestic: banks.filter((bank) => bank !== vnpay && isOf(DOMESTIC)(bank)),
    international: banks.filter((bank) => bank !== vnpay && isOf(INTERNATIONAL)(bank)),
  };
}

/** The bank of last time if it is still there, else the likeliest one. */
export function firstBank(banks: Bank[], last: Bank | null): Bank | undefined {
  if (last && banks.some(({ id }) => sameId(id, last.id))) return last;
  const { vnpay, domestic, international } = groupBanks(banks);
  return vnpay ?? domestic[0] ?? international[0];
}
