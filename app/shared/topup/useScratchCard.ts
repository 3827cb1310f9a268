import { useState } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { t } from '@/i18n/i18n';
import { AccountApi } from '@/services/api/AccountApi';
import { PaymentApi } from '@/services/api/PaymentApi';
import { sendForSure } from '@/services/http/sendForSure';
import { tellFailure } from '@/services/http/tellFailure';
import { Toast } from '@/services/Toast';
import { whileBusy } from '@/services/whileBusy';
import { mainBalance } from '@/store/account/mainBalance';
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
/** What cards whose reply was lost have brought, by code: who looks again may do so on another visit. */
const gains = new Map<string, number>();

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
    let before = NaN;
    const outcome = await whileBusy(() =>
      sendForSure({
        key: rechargeKey(code),
        wish: null,
        spends: 'again',
        send: async () => {
          // As the network counts it now: only against this can a later balance tell what became of the card.
          const user = GlobalSettings.UserId;
          const profile = await AccountApi.getProfile(true);
          // The login has ended with this question, and guests top up, too: the card isn't spent behind its back.
          if (GlobalSettings.UserId !== user) return { ...profile, status: 'error', answered: true };
          if (profile.answered === false) {
            tellFailure(profile);
            return { ...profile, answered: true };
          }
          before = mainBalance(profile.data);
          return PaymentApi.rechargeCard(code, phone, missionCommunityId);
        },
        ask: async () => {
          const reply = await AccountApi.getProfile(true);
          return Number.isNaN(before) ? { ...reply, status: 'error' } : reply;
        },
        isDone: ({ data }) => {
          const gain = mainBalance(data) - before;
          gains.set(code, gain);
          return gain > 0;
        },
        again: () => void topUp(code, scanned),
        what: 'nạp thẻ',
      }),
    );
    if (outcome.is === 'busy') return;
    void dispatch(thunkGetProfile());
    if (outcome.is === 'refused' && isWrongCard(outcome.reply.errors?.[0]?.code))
      dispatch(TopUpActions.countTopUpFailedCount());
    if (outcome.is !== 'done') return;
    dispatch(TopUpActions.updateState({ topUpFailedCount: 0 }));
    // A top-up earns Zorbit.
    void dispatch(loadProfile());
    const value = Number(outcome.reply?.card_value) || gains.get(code);
    const steps = [
      'cashin_success',
      'cashin_card_success',
      AMOUNT_STEPS[value ?? NaN],
      scanned && 'cashin_qr',
    ];
    for (const step of steps) if (step) void buildEvent(step);
    onDone(value || 0);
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
