import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure } from '@/services/http/sendForSure';
import { whileBusy } from '@/services/whileBusy';
import { showDoveConfirmDialog, showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { sameId } from '@/utils/sameId';
import type { Offer } from './offers';

/** Where an offer comes from: the list tells whether it has been collected. */
export interface OfferSource {
  ask: () => Promise<ApiResponse<unknown>>;
  read: (data: unknown) => Offer[];
}

let collected = 0;
/** How many gifts have been collected since the app's start: the history is old once this has changed. */
export const countCollected = () => collected;

const inTwoLines = (title: string, more: string) => (
  <AppText center>
    <AppText kind="titleS16">{title}</AppText>
    {`\n${more}`}
  </AppText>
);

const tellTaken = ({ source }: Offer) =>
  showDoveResponseDialog({
    type: 'success',
    title: 'Yay! Thành công',
    messageText: inTwoLines(
      'Nhận quà thành công',
      source === 'SNB'
        ? 'Bạn hãy đến máy bán hàng gần nhất để dùng nhé!'
        : 'Hãy vào kho đồ để sử dụng voucher khi còn nóng nhé!',
    ),
    confirmText: 'Vào kho đồ ngay thuii',
    onConfirm: () => NavigatorUtil.navigate('CommunityMyGiftsHistory'),
  });

const tellRefused = () =>
  showDoveResponseDialog({
    type: 'failed',
    title: 'Opps! Thất bại',
    messageText: inTwoLines('Nhận quà thất bại', 'Voucher đã hết lượt thu thập, thu thập cái khác hen!'),
    confirmText: 'Okayy',
  });

/** Collects one gift, once. `after` runs when the list may have changed, before the outcome is told. */
async function take(offer: Offer, { ask, read }: OfferSource, after: () => void): Promise<void> {
  const isTaken = ({ data }: ApiResponse<unknown>) =>
    read(data).some((one) => sameId(one.id, offer.id) && one.isTaken);
  const result = await whileBusy(async () => {
    const outcome = await sendForSure({
      key: `contest gift ${offer.key}`,
      wish: null,
      spends: true,
      send: offer.take,
      ask,
      isDone: isTaken,
      again: () => void take(offer, { ask, read }, after),
      what: `nhận ${offer.name}`,
    });
    if (outcome.is !== 'refused') return outcome.is;
    // Another phone of the same student may have been faster: then the gift is theirs all the same.
    const now = await ask();
    return isSuccess(now) && isTaken(now) ? 'done' : 'refused';
  });
  if (result === 'busy') return;
  after();
  if (result === 'done') {
    collected++;
    tellTaken(offer);
  }
  if (result === 'refused') tellRefused();
}

/** Asks, then collects the gift that the question names, whatever is chosen meanwhile. */
export const askToTake = (offer: Offer, source: OfferSource, after: () => void) =>
  showDoveConfirmDialog({
    title: 'Xác nhận',
    message: `Bạn có muốn thu thập ${offer.name} không`,
    options: [
      { title: 'Đồng ý', type: 'default', onPress: () => void take(offer, source, after) },
      { title: 'Huỷ', type: 'cancel' },
    ],
  });
