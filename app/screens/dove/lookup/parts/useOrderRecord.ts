import { useCallback, useRef, useState } from 'react';
import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { failureText } from '@/services/http/tellFailure';
import { readOrder } from '@/shared/orders/readOrder';

const FAILED = 'Chưa tải được đơn hàng.\nBạn thử lại sau ít phút nhé.';

/** What the shop knows of an order. The newest answer counts; a failed one leaves what was shown. */
export function useOrderRecord(orderCode: string) {
  const [order, setOrder] = useState<SimOrder | null>(null);
  const [problem, setProblem] = useState<string | null>(null);
  const newest = useRef(0);
  const load = useCallback(
    async (onFound?: (order: SimOrder) => void) => {
      const number = ++newest.current;
      setProblem(null);
      const reply = await SubscriberApi.detailOrder(orderCode);
      if (number !== newest.current) return reply;
      if (isSuccess(reply) && reply.data) {
        const found = readOrder(reply.data);
        setOrder(found);
        onFound?.(found);
      } else setProblem((reply.answered === false ? null : failureText(reply)) ?? FAILED);
      return reply;
    },
    [orderCode],
  );
  return { order, problem, load };
}
