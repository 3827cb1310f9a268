import { SubscriberApi, type ActivationOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure } from '@/services/http/sendForSure';
import { failureText, tellUntold } from '@/services/http/tellFailure';
import type { ActivationSubscriberState, EkycOcrInfo } from '@/store/activation/ActivationSubscriberSlice';
import { cardOf, faceOf } from './documents';

interface Given {
  order: ActivationOrder;
  identity: EkycOcrInfo;
  held: ActivationSubscriberState;
  signUrl: string;
  again: () => void;
}

/** Sent, and nobody can say yet what became of them. */
const unsure = new Set<string>();

/**
 * Registers the SIM in its owner's name. Gives "done", null when it wasn't (the user has been told), or what the
 * server says of the SIM by now, after an answer that got lost: only the server knows whether that means success.
 */
export async function register({ order, identity, held, signUrl, again }: Given) {
  const card = cardOf(identity);
  const { phone, contactPhone, email } = held;
  const [line] = order.lstOrderMsisdn ?? [];
  // Each SIM of an order is registered by itself.
  const key = `register ${order.orderCode} ${phone}`;

  // While the SIM still waits for its owner, it isn't registered.
  const ask = async (): Promise<ApiResponse> => {
    const reply = await SubscriberApi.checkSubscriber(line?.serialNumber ?? '', phone, order.orderCode, true);
    if (reply.answered === false) return reply;
    return { errors: null, data: isSuccess(reply) ? '' : (failureText(reply) ?? '') };
  };
  const isDone = ({ data }: ApiResponse) => Boolean(data);
  /** What the server says of the SIM by now, where it was asked. */
  let now: ApiResponse | null = null;

  const outcome = await sendForSure<ApiResponse, ApiResponse, null>({
    key,
    wish: null,
    spends: true,
    send: async () => {
      // A signed contract leaves once: only a SIM that waits for its owner again needs another.
      now = unsure.has(key) ? await ask() : null;
      if (now && (now.answered === false || isDone(now))) return now;
      now = null;
      unsure.delete(key);
      return SubscriberApi.activateSubscriber(
        order.orderCode,
        '1',
        faceOf(identity).verifyResult?.faceSim,
        card.fullName,
        card.idNumber,
        phone,
        line?.subsType?.toString(),
        contactPhone,
        signUrl,
        line?.simType,
        line?.serialNumber,
        card.issueDate,
        card.expiry,
        email,
        card.address,
        card.birthday,
        '1',
        card.gender,
        {
          provideProductService: held.check1,
          supportAfterProvideProductService: held.check2,
          improveQualityProductService: held.check3,
          marketingProductService: held.check4,
          marketResearch: held.check5,
          commercialEnhancement: held.check6,
        },
      );
    },
    ask,
    isDone,
    again,
    what: 'gửi thông tin hoà mạng',
  });

  if (outcome.is === 'refused') tellUntold(outcome.reply);
  if (outcome.is !== 'done') return null;
  const told = outcome.answer ?? (now as ApiResponse | null);
  if (!told) return 'done' as const;
  unsure.add(key);
  return { saysNow: String(told.data) };
}
