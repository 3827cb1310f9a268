import type { TopUpState } from '@/store/topup/TopUpSlice';
import { msSince } from '@/utils/msSince';

/** From this many failures on, somebody may be guessing codes. */
const SUSPICIOUS = 4;
const HOUR = 3600_000;
/** The server's codes for a wrong or used card. Others say nothing about who types. */
const WRONG_CARD = ['-1', '-2', '-3', '-10', '-12', '-22'];

/** Whether a card needs a captcha: many wrong ones since the last that worked, and one within the hour. */
export const needsCaptcha = ({
  topUpFailedCount,
  lastTimeTopUpFailed,
}: Pick<TopUpState, 'topUpFailedCount' | 'lastTimeTopUpFailed'>) =>
  topUpFailedCount >= SUSPICIOUS && Boolean(lastTimeTopUpFailed) && msSince(lastTimeTopUpFailed) < HOUR;

export const isWrongCard = (code: unknown) => WRONG_CARD.includes(code as string);

export const rechargeKey = (code: string) => `recharge/${code}`;

/** The card's code within the text of its picture, hyphens included. */
export const readCardCode = (text: string) => /\d{4}-\d{4}-\d{4}/.exec(text)?.[0];
