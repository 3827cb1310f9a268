import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type FlatList, type TextInput } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useList } from '@/hooks/useList';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { keyboard } from '@/platform/keyboard';
import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { failureText } from '@/services/http/tellFailure';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import DayPage from '@/shared/components/layout/DayPage';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import ServerList from '@/shared/components/lists/ServerList';
import Spoken from '@/shared/components/text/Spoken';
import { isNothing, ordersOf, readContactNumber } from '@/shared/orders/ordersOf';
import { getOrderStatusStr } from '@/shared/orders/orderStatus';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { isValidEmail } from '@/utils/isValidEmail';
import { once } from '@/utils/once';
import OrderRow from './parts/OrderRow';
import { useOrderNews } from './parts/useOrderRecord';
import { readFound } from '@/shared/orders/readOrder';

const FINDING = 'order lookup';
const FOCUS_AFTER = 1000;

const row = (order: SimOrder) => (
  <OrderRow
    order={order}
    status={order.statusString ?? getOrderStatusStr(order.status)}
    time={order.paymentDate}
    most={2}
  />
);

/** Finds orders by code, phone number or e-mail address. Without any words it lists the user's own. */
export default function DoveLookupOrderScreen() {
  const { colors, icons } = useAppTheme();
  const later = useLaterMove();
  const isFinding = useBusy(FINDING);
  const [text, setText] = useState('');
  /** Whose orders are listed: a number, an address, or the user's own. */
  const [contact, setContact] = useState('');
  /** Why the last search found nothing, and whether the list has made room for that. */
  const [note, setNote] = useState('');
  const [isCleared, setCleared] = useState(false);
  const [isFocused, setFocused] = useState(false);
  const typed = useRef(text);
  typed.current = text;
  const input = useRef<TextInput>(null);
  const listRef = useRef<FlatList>(null);

  /** They stay in view until others have come, whoever's they are. */
  const [found, setFound] = useState<SimOrder[]>([]);
  const list = useList<SimOrder>(
    async () => {
      if (contact) {
        const reply = await ordersOf(contact);
        if (reply.isRefused && !reply.data?.length) setNote(t('Not found order'));
        return isSuccess(reply) ? { rows: readFound(reply.data) } : null;
      }
      const reply = await SubscriberApi.listOrder();
      // A guest has no orders of their own. Those that are in view aren't gone for a refusal.
      if (isNothing(reply)) return { rows: found };
      return isSuccess(reply) ? { rows: readFound(reply.data) } : null;
    },
    { question: contact, idOf: ({ orderCode }) => orderCode, rows: found, keep: setFound },
  );
  const isSearching = isFinding || (contact !== '' && list.status === 'loading');

  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), FOCUS_AFTER);
    return () => clearTimeout(timer);
  }, []);

  useOrderNews(list.change);

  const hasRows = list.rows.length > 0;
  useEffect(() => {
    if (hasRows && !list.refreshing) listRef.current?.scrollToOffset({ offset: 0 });
  }, [hasRows, list.refreshing]);

  const change = (next: string) => {
    setText(next);
    if (next) return setNote('');
    // The own orders come anew, also when they are the ones in view.
    if (!contact) void list.reload();
    setContact('');
    setCleared(false);
  };

  /** An order's code leads straight to it. */
  const open = (orderCode: string) =>
    once(FINDING, async () => {
      const reply = await SubscriberApi.detailOrder(orderCode);
      // Whoever has typed on looks for something else by now.
      if (typed.current !== text) return;
      if (isSuccess(reply) && reply.data) {
        keyboard.dismiss();
        return later(() => NavigatorUtil.gotoDoveOrderResult({ orderCode, backToHome: false }));
      }
      setFound([]);
      setCleared(true);
      setNote(reply.answered === false ? (failureText(reply) ?? '') : t('Not found order'));
    });

  const search = () => {
    if (!text || isSearching) return;
    const wanted = text.trim();
    setNote('');
    if (readContactNumber(wanted) === null && !isValidEmail(wanted))
      return void open(wanted.replace(/\s/g, '').toUpperCase());
    keyboard.dismiss();
    setCleared(false);
    if (wanted === contact) return void list.refresh();
    setFound([]);
    setContact(wanted);
  };

  const nothing = (
    <ListEmptyComponent message="" emptyBanner={icons.icLookupMascot} bannerStyle={styles.mascot} />
  );
  return (
    <DayPage title={t('Lookup order')}>
      <View style={styles.search}>
        <DoveTextInput
          text={text}
          placeholder="Nhập Mã đơn hàng/SĐT/Email"
          inputRef={input}
          textInputProps={{
            autoCapitalize: 'none',
            returnKeyType: 'search',
            style: styles.words,
            onSubmitEditing: search,
            onFocus: () => setFocused(true),
            onBlur: () => setFocused(false),
          }}
          onTextChange={change}
          onClear={() => change('')}
          style={[plate(colors, { chosen: isFocused }), styles.field]}
          borderHighlightColor="transparent"
        />
        <View style={styles.button}>
          {isSearching ? (
            <ActivityIndicator size="small" color={colors.primary} />
          ) : (
            <DovePrimaryButton
              title="Tra cứu"
              width={72}
              height={40}
              delta={0}
              hideBanner
              showInsetShadow
              titleStyle={styles.word}
              onPress={search}
            />
          )}
        </View>
      </View>
      {note && (isCleared || (!hasRows && list.status !== 'failed')) ? (
        <Spoken center kind="titleS14" color="error01" style={styles.note}>
          {note}
        </Spoken>
      ) : null}
      {isCleared ? (
        nothing
      ) : (
        <ServerList
          open
          list={list}
          listRef={listRef}
          row={row}
          rowHeight={140}
          gap={16}
          whole
          foot="parcel"
          empty={nothing}
        />
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 20, paddingTop: 20 },
  field: { flex: 1, borderRadius: 17 },
  button: { width: 72, height: 48, alignItems: 'center', justifyContent: 'center' },
  // The hint fits on narrow phones.
  words: { fontSize: 13 },
  word: { paddingHorizontal: 0 },
  note: { paddingTop: 16, paddingHorizontal: 20 },
  mascot: { width: 180, height: 180 },
});
