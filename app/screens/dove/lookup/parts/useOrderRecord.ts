import { useCallback, useEffect, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { SimOrder } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { failureText } from '@/services/http/tellFailure';
import { askPayments, askShop } from '@/shared/orders/payOrder';
import { useSeen } from '@/shared/orders/payments';
import { readOrder } from '@/shared/orders/readOrder';

const FAILED = 'Chưa tải được đơn hàng.\nBạn thử lại sau ít phút nhé.';

const listeners = new Set<(order: SimOrder) => void>();

/** Tells in a list what the page of one of its orders has learned: it would still say what was so before. */
export function useOrderNews(change: (alter: (rows: readonly SimOrder[]) => SimOrder[]) => void) {
  const onNews = useEffectEvent((news: SimOrder) => {
    // Where it is and how it is paid go together: a text that the page's record lacks is old.
    const { status, statusString, statusColor, paymentStatus, paymentStatusStr, paymentChannel } = news;
    const state = { status, statusString, statusColor, paymentStatus, paymentStatusStr, paymentChannel };
    change((rows) =>
      rows.map((order) => (order.orderCode === news.orderCode ? { ...order, ...state } : order)),
    );
  });
  useEffect(() => {
    listeners.add(onNews);
    return () => void listeners.delete(onNews);
  }, []);
}

/** What the shop knows of an order. The newest answer counts; a failed one leaves what was shown. */
export function useOrderRecord(orderCode: string) {
  const [record, setRecord] = useState<SimOrder | null>(null);
  const [problem, setProblem] = useState<string | null>(null);
  const newest = useRef(0);
  const learn = useCallback(
    (found: SimOrder) => {
      setRecord(found);
      for (const tell of listeners) tell({ ...found, orderCode });
    },
    [orderCode],
  );
  const reload = useCallback(async () => {
    const number = ++newest.current;
    setProblem(null);
    // The order may have been paid for elsewhere, and the shop books that later.
    void askPayments({ orderCode });
    const reply = await askShop(orderCode);
    if (number !== newest.current) return reply;
    if (isSuccess(reply) && reply.data) learn(readOrder(reply.data));
    else setProblem((reply.answered === false ? null : failureText(reply)) ?? FAILED);
    return reply;
  }, [orderCode, learn]);
  const order = useSeen(record);
  /** A record that doesn't count, since more has been seen. */
  const unseen = useRef<SimOrder | null>(null);
  useEffect(() => {
    // Time alone has brought it back: it is old by now.
    if (record && order === record && unseen.current === record) void reload();
    unseen.current = order === record ? null : record;
  }, [order, record, reload]);
  return { order, problem, reload, learn };
}
