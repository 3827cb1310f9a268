import { useState } from 'react';
import { t } from '@/i18n/i18n';
import { PaymentApi } from '@/services/api/PaymentApi';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { sendForSure } from '@/services/http/sendForSure';
import { Toast } from '@/services/Toast';
import { whileBusy } from '@/services/whileBusy';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { thunkGetProfile } from '@/store/account/operations';
import { useLogged, useMyPhoneNumber } from '@/store/account/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { TopUpActions } from '@/store/topup/TopUpSlice';
import { buildEvent } from '@/utils/buildEvent';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { isWrongCard, needsCaptcha, readCardCode, rechargeKey } from './scratchCard';

interface Given {
  /** The contest's mission that the top-up counts for. */
  missionCommunityId?: string | null;
  /** Tells the user that the card is worth this much now. */
  onDone: (value: number) => void;
}

const AMOUNT_STEPS: Record<number, string | undefined> = {
  50000: 'cashin_50k_success',
  100000: 'cashin_100k_success',
  200000: 'cashin_200k_success',
  500000: 'cashin_500k_success',
};
/** The scanner needs a moment to close. */
const SCANNER = 150;
/** Cards whose answer got lost: the server may have taken them, and refuses them from then on. */
const unheard = new Set<string>();

/** Tops up one's own number with a card's code. After several wrong ones the next visit asks for a captcha first. */
export function useScratchCard({ missionCommunityId = null, onDone }: Given) {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const [phone] = useState(useMyPhoneNumber() ?? '');
  const [needed, setNeeded] = useState(useAppSelector(({ topup }) => needsCaptcha(topup)));
  const [passed, setPassed] = useState(false);
  const [card, setCard] = useState({ code: '', scanned: false });
  const [missing, setMissing] = useState(false);

  const type = (code: string, scanned = false) => {
    setCard({ code, scanned });
    setMissing(false);
  };

  const topUp = async (code: string, scanned: boolean) => {
    const outcome = await whileBusy(() =>
      sendForSure({
        key: rechargeKey(code),
        wish: null,
        spends: false,
        send: () => PaymentApi.rechargeCard(code, phone, missionCommunityId),
        again: () => void topUp(code, scanned),
        what: 'nạp thẻ',
      }),
    );
    if (outcome.is === 'busy') return;
    void dispatch(thunkGetProfile());
    if (outcome.is === 'lost') unheard.add(code);
    if (outcome.is === 'refused' && isWrongCard(outcome.reply.errors?.[0]?.code)) {
      if (!unheard.has(code)) return void dispatch(TopUpActions.countTopUpFailedCount());
      explainMyself(outcome.reply);
      showDoveNotificationDialog({
        title: 'Bạn xem lại số dư',
        message: 'Thẻ này có thể đã được nạp ở lần trước. Bạn xem lại số dư nhé!',
        confirmText: t('Close'),
      });
    }
    if (outcome.is !== 'done') return;
    dispatch(TopUpActions.updateState({ topUpFailedCount: 0 }));
    // A top-up earns Zorbit.
    void dispatch(loadProfile());
    const value = Number(outcome.reply?.card_value) || 0;
    const steps = ['cashin_success', 'cashin_card_success', AMOUNT_STEPS[value], scanned && 'cashin_qr'];
    for (const step of steps) if (step) void buildEvent(step);
    onDone(value);
  };

  return {
    phone,
    code: card.code,
    /** The button was pressed without a code. */
    missing,
    type,
    takeScan(text: string | undefined) {
      if (!text) return;
      const code = readCardCode(text);
      if (code) type(code, true);
      else setTimeout(() => Toast.show('Mã QR thẻ cào không hợp lệ'), SCANNER);
    },
    captcha: needed && { onCaptchaDone: setPassed, onFailed: () => setNeeded(false) },
    submit() {
      recordCTEvent('napthecao', { hinhthuc_nap: card.scanned ? 'quét qr' : 'mã thẻ cào' });
      if (!logged) return;
      if (needed && !passed) return Toast.show(t('error_invalid_captcha'));
      if (!card.code) {
        setMissing(true);
        return Toast.show(t('error_invalid_card_number'));
      }
      void topUp(card.code, card.scanned);
    },
  };
}
