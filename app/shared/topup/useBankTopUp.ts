import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useRequest } from '@/hooks/useRequest';
import type { Bank } from '@/services/api/CommonApi';
import { PaymentApi, type TopUpAmountDiscount, type TopUpAmountOption } from '@/services/api/PaymentApi';
import { appBridge } from '@/services/appBridge';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { keepAsking } from '@/services/http/untilAnswered';
import { Toast } from '@/services/Toast';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import { thunkGetProfile } from '@/store/account/operations';
import { useApiSecret, useMyPhoneNumber } from '@/store/account/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { TopUpActions } from '@/store/topup/TopUpSlice';
import { formatCurrency } from '@/utils/formatCurrency';
import { isValidPhone } from '@/utils/isValidPhone';
import { once } from '@/utils/once';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { sameId } from '@/utils/sameId';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import { wholeAmount } from '@/utils/wholeAmount';
import { DOMESTIC, firstBank, groupBanks, INTERNATIONAL } from './banks';

interface Given {
  /** Whose number to start with; the last receiver's without it. */
  phone?: string;
  /** What a link or another screen has chosen. */
  amount?: string | number;
  bankId?: string | number;
  missionCommunityId?: string | null;
}

const PAYING = 'topup/pay';
const NONE: never[] = [];
const same = (a: string, b: string) => trimPhoneNumber(a) === trimPhoneNumber(b);

/** What the server offers: the amounts and the banks. */
function useOffers() {
  const [options, setOptions] = useState<TopUpAmountOption[]>(NONE);
  const [banks, setBanks] = useState<Bank[]>(NONE);
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');

  const load = useCallback(async () => {
    setState('loading');
    const [amounts, list] = await Promise.all([PaymentApi.getListCharge(), PaymentApi.getListBank()]);
    const [isOffered, isPayable] = [amounts, list].map((reply) => isSuccess(reply) && Boolean(reply.data));
    if (isOffered)
      setOptions(
        rowsOf<TopUpAmountOption>(amounts.data, 'amount').map((one) => ({
          ...one,
          amount: wholeAmount(one.amount),
        })),
      );
    if (isPayable) setBanks(rowsOf<Bank>(list.data, 'id'));
    setState(isOffered && isPayable ? 'ready' : 'failed');
  }, []);
  useEffect(() => void load(), [load]);

  return { options, banks, state, reload: () => void load() };
}

/**
 * What comes off each amount for this number at this gateway. Undefined while nobody has said so: who paid then would
 * pay too much. A refused question means that nothing comes off.
 */
function useDiscounts(phone: string, gate: string | undefined, options: TopUpAmountOption[]) {
  const [known, setKnown] = useState<{ question: string; rows: TopUpAmountDiscount[] | null }>();
  const [attempt, setAttempt] = useState(0);
  const number = padStartPhoneNumber(phone);
  const question = `${number} ${gate} ${options.map(({ amount }) => amount).join()}`;

  useEffect(() => {
    if (!options.length || gate === undefined || !isValidPhone(number)) return undefined;
    const amounts = options.map(({ amount }) => amount);
    return keepAsking(
      () => PaymentApi.getAmountDiscount(amounts, number, gate),
      (reply) => {
        const rows = isSuccess(reply) ? rowsOf<TopUpAmountDiscount>(reply.data, 'amount') : [];
        setKnown({ question, rows: reply.answered === false ? null : rows });
      },
    );
    // The question holds all that the answer depends on.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [question, attempt]);

  const rows = known?.question === question ? known.rows : undefined;
  return {
    isPriced: Boolean(rows),
    /** The answer got lost. It is asked for again by itself, and at once by `askAgain`. */
    isLost: rows === null,
    hasAskedAgain: attempt > 0,
    askAgain() {
      setKnown(undefined);
      setAttempt((last) => last + 1);
    },
    discountOf(amount: unknown) {
      const row = rows?.find((one) => wholeAmount(one.amount) === Number(amount));
      const discount = wholeAmount(row?.discount);
      return discount > 0 ? discount : 0;
    },
  };
}

/** Whose number is topped up: the given one, the last receiver's or one's own, until another is chosen. */
function useReceiver(phone?: string) {
  const own = useMyPhoneNumber() ?? '';
  const receivers = useAppSelector(({ topup }) => topup.lastestReceivers);
  const [recipient, setRecipient] = useState(phone || receivers[0]?.phone || padStartPhoneNumber(own));
  const [picked, setPicked] = useState({ phone: '', name: '' });
  const isWrong = !isValidPhone(recipient);
  /** A name belongs to the number that it came with. */
  const named = [picked, ...receivers].find((one) => one.phone && same(one.phone, recipient));
  return {
    recipient,
    setRecipient,
    isWrong,
    /** Somebody else gets the money: whoever pays reads it first. */
    receiver:
      isWrong || same(recipient, own)
        ? null
        : { phone: padStartPhoneNumber(recipient), name: named?.name ?? '' },
    receivers,
    /** Takes what the contacts gave, unless it is no mobile number. */
    takeContact({ number = '', name = '' }: { number?: string; name?: string }) {
      if (!isValidPhone(number)) return;
      setRecipient(number);
      setPicked({ phone: number, name });
    },
  };
}

/** Tops up any number through the bank's page: who, how much, how to pay, and the way to that page. */
export function useBankTopUp({ phone, amount, bankId, missionCommunityId = null }: Given) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const later = useLaterMove();
  const hasSecret = Boolean(useApiSecret());
  const [last] = useState(useAppSelector(({ topup }) => topup.lastBankUsed));
  const whom = useReceiver(phone);
  const { recipient, receiver } = whom;
  const [chosenName, setChosenName] = useState<string>();
  const [chosenBank, setChosenBank] = useState<Bank['id']>();
  const [accepted, setAccepted] = useState(true);
  /** The cards' list that was opened last. */
  const [group, setGroup] = useState(DOMESTIC);
  const paying = useBusy(PAYING);
  const { options, banks, state, reload } = useOffers();

  // A payment page that goes back once too often closes only itself. Everybody else may close this screen.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (event.data.action.source?.includes('PaymentWebviewScreen')) event.preventDefault();
      }),
    [navigation],
  );

  // Another screen may ask for an amount, a bank or a number while this one is open.
  useRequest(useRoute().params, () => {
    if (phone) whom.setRecipient(phone);
    if (amount !== undefined) setChosenName(undefined);
    if (bankId !== undefined) setChosenBank(undefined);
  });

  const option =
    options.find(({ name }) => name === chosenName) ??
    options.find((one) => amount !== undefined && Number(one.amount) === Number(amount)) ??
    options.at(0);

  const groups = useMemo(() => groupBanks(banks), [banks]);
  const listed = (id: Bank['id'] | undefined) => banks.find((one) => sameId(one.id, id));
  const bank = listed(chosenBank) ?? listed(bankId) ?? firstBank(banks, last);
  const isVnpay = sameId(bank?.id, groups.vnpay?.id);

  const { isPriced, isLost, hasAskedAgain, askAgain, discountOf } = useDiscounts(
    recipient,
    bank && (bank.bankGate ?? ''),
    options,
  );
  const discount = discountOf(option?.amount);
  /** What is shown to be paid, for whom and how: a payment page for anything else would take the wrong money. */
  const shown = [recipient, option?.amount, discount, bank?.id].join();
  const latest = useRef(shown);
  latest.current = shown;

  const pay = async (chosen: TopUpAmountOption, by: Bank) => {
    const type = Number(by.type);
    const method = type === INTERNATIONAL ? 'VISA' : isVnpay ? 'VNPAY' : 'ATM';
    recordCTEvent('thenganhang', {
      thuebao_nap: recipient,
      sotien_nap: chosen.amount,
      hinhthuc_nap: isVnpay ? 'VNPAY' : group === DOMESTIC ? 'ATM' : 'VISA',
      check_dieukhoan: accepted ? 'Yes' : 'No',
    });
    const reply = await PaymentApi.addPrepaidToken(
      recipient,
      0,
      chosen.amount,
      1,
      String(discount),
      hasSecret ? 1 : 0,
      by.code,
      'VN',
      '0',
      by.token,
      by.bankGate,
      by.type,
      missionCommunityId,
    );
    if (receiver) dispatch(TopUpActions.addTopupReceiver(receiver));
    const { data } = reply;
    if (!isSuccess(reply) || !data) return;
    void dispatch(thunkGetProfile());
    dispatch(TopUpActions.updateLastBankUsed(by));
    later(() => {
      if (latest.current !== shown)
        return Toast.show('Thông tin nạp tiền vừa thay đổi, bạn xem lại rồi bấm Thanh toán nhé');
      appBridge.NavigatorUtil?.gotoDovePaymentWebview({
        paymentMethod: 'OTHER',
        html: data.formHtml,
        amount: Number(chosen.amount),
        bankType: isVnpay ? -1 : type,
        headerTitle: 'Nạp tiền',
        phone: recipient,
        prepaidToken: data.pay_no,
        method,
      });
    });
  };

  const price = option ? Number(option.amount) - discount : 0;
  const begin = () => {
    if (option && bank) void once(PAYING, () => pay(option, bank));
  };
  /** A server that can't tell what comes off must not keep money from a number that needs it. */
  const offerFullPrice = () =>
    showDoveConfirmDialog({
      title: 'Chưa xem được ưu đãi',
      message: `Velkor chưa biết lần nạp này có được giảm không. Bạn có thể trả đủ ${formatCurrency(price)} ngay, hoặc thử lại sau nhé!`,
      options: [
        { title: `Trả đủ ${formatCurrency(price)}`, type: 'default', onPress: begin },
        { title: 'Để sau', type: 'cancel' },
      ],
    });

  return {
    state,
    reload,
    ...whom,
    options,
    option,
    choose: ({ name }: TopUpAmountOption) => setChosenName(name),
    discountOf,
    /** What is to be paid. */
    price,
    groups,
    bank,
    isVnpay,
    chooseBank: ({ id }: Pick<Bank, 'id'>) => setChosenBank(id),
    openGroup: setGroup,
    accepted,
    setAccepted,
    paying,
    canPay: accepted && !whom.isWrong && Boolean(option && bank),
    /** Whether the price is known, and what to do if it didn't come. */
    isPriced,
    askPrice: isLost ? (hasAskedAgain ? offerFullPrice : askAgain) : undefined,
    pay: () => isPriced && begin(),
  };
}
