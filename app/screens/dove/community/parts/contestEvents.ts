import { recordCTEvent } from '@/utils/recordCTEvent';

/** What the contest reports to analytics. */
export const BTSMissionCompleted = (missionName: string, box: number) =>
  recordCTEvent('BTS_Mission_Completed', { mission_name: missionName, box });
export const BTSPointGained = (amount: number) => recordCTEvent('BTS_Point_Gained', { amount });
export const BTSCommunityPointUpdate = (type: string, value: number) =>
  recordCTEvent('BTS_Community_Point_Update', { type, value });
export const BTSGiftAcquired = (giftType: string) =>
  recordCTEvent('BTS_Gift_Acquired', { gift_type: giftType });
export const BTSVoucherSelected = (voucherName: string) =>
  recordCTEvent('BTS_Voucher_Selected', { voucher_name: voucherName });
