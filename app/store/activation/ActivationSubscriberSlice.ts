import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ActivationOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import type { AddressSelection } from '@/services/places';
import { generateId } from '@/utils/generateId';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { replies } from '@/store/replies';
import type { CheckResult, ServerFiles } from './pictureCheck';
import type { checkSubscriber } from './operations';
import type { Lifetimes } from '@/store/lifetimes';

/** What the identity check hands over: paths of the pictures on this phone. */
export interface EkycLocalFiles {
  cardType?: string;
  /** Cut-out sides of the card, to show. */
  frontImg?: string;
  backImg?: string;
  /** The whole pictures, to upload. */
  frontImgOrigin?: string;
  backImgOrigin?: string;
  /** The selfie. */
  livenessImg?: string;
  /** Another one with each capture: the paths may stay the same. */
  time?: string | number;
}

/** Results of one identity check: the card reading, the face match, and the number they were made for. */
export interface EkycOcrInfo {
  cmt?: CheckResult;
  ekyc?: CheckResult;
  phone?: string;
}

/** Name what a card and a face are checked for: results made for one thing serve no other. */
export const forSim = (phone: string) => `sim ${phone}`;
export const forGift = (id: string | number = '') => `gift ${id}`;

/** Where a won gift is to go, as far as its winner has said. */
export interface GiftDelivery extends Partial<AddressSelection> {
  note?: string;
  /** Who gets it, once the winner has changed what the account says. */
  name?: string;
  phone?: string;
}

/** Without any result, it is the beginning of a run. */
export const beginsRun = ({ cmt, ekyc }: EkycOcrInfo) => !cmt && !ekyc;

const CHECKS = ['check1', 'check2', 'check3', 'check4', 'check5', 'check6'] as const;
type Checks = Record<(typeof CHECKS)[number], boolean>;

export interface ActivationSubscriberState extends Checks {
  localFile: EkycLocalFiles;
  /** The number being activated. */
  phone: string;
  serialSim: string;
  serverFile: ServerFiles;
  /** The whole answer of the order-code check. */
  subscriberInfo: ApiResponse<ActivationOrder> | null;
  ekycInfo: EkycOcrInfo;
  ekycRun?: string;
  /** What `ekycInfo` was made for: see `forSim`. */
  ekycFor: string;
  /** The answer to the request for an agent's video call, and how to reach them. */
  callInfo: ApiResponse<{ id: string | number; iceServer?: unknown }> | null;
  rtcConfig: { iceServers?: unknown; iceCandidatePoolSize?: number };
  email: string;
  contactPhone: string;
  /** `to`: the gift, see `forGift`. The next one starts anew. */
  giftDelivery: GiftDelivery & { to?: string };
}

/** Stand for "none given". */
export const NO_EMAIL = 'noemail@example.com';
export const NO_CONTACT_PHONE = '0';

const initialState: ActivationSubscriberState = {
  localFile: {},
  phone: '',
  serialSim: '',
  serverFile: {},
  subscriberInfo: {},
  ekycInfo: {},
  ekycFor: '',
  callInfo: null,
  rtcConfig: {},
  email: NO_EMAIL,
  contactPhone: NO_CONTACT_PHONE,
  giftDelivery: {},
  check1: true,
  check2: true,
  check3: true,
  check4: true,
  check5: true,
  check6: true,
};

const set =
  <K extends keyof ActivationSubscriberState>(key: K) =>
  (state: ActivationSubscriberState, { payload }: PayloadAction<ActivationSubscriberState[K]>) => {
    state[key] = payload;
  };

const merge =
  (key: 'localFile' | 'serverFile' | 'ekycInfo') =>
  (state: ActivationSubscriberState, { payload }: PayloadAction<object>) => {
    state[key] = { ...state[key], ...payload };
  };

/**
 * Card and face serve one run: a later one takes them anew, or gets them from the server. So they are never written to
 * the phone's storage, where others could read them, and go with their owner.
 */
export const activationSubscriberLifetimes: Lifetimes<ActivationSubscriberState> = {
  localFile: 'untilLogout, unstored',
  phone: 'untilOtherUser',
  serialSim: 'untilOtherUser',
  serverFile: 'untilLogout, unstored',
  subscriberInfo: 'untilOtherUser, unstored',
  ekycInfo: 'untilLogout, unstored',
  ekycRun: 'untilLogout, unstored',
  ekycFor: 'untilLogout, unstored',
  callInfo: 'untilOtherUser, unstored',
  rtcConfig: 'untilOtherUser',
  email: 'untilOtherUser, unstored',
  contactPhone: 'untilOtherUser, unstored',
  giftDelivery: 'untilLogout, unstored',
  check1: 'untilOtherUser, unstored',
  check2: 'untilOtherUser, unstored',
  check3: 'untilOtherUser, unstored',
  check4: 'untilOtherUser, unstored',
  check5: 'untilOtherUser, unstored',
  check6: 'untilOtherUser, unstored',
};

/**
 * A refusal is kept too: the screens read why. An eSIM is sent by mail, so its owner must name an address.
 * The next SIM may be for somebody else: nothing that was said of the last one stays.
 */
function takeOrder(
  state: ActivationSubscriberState,
  reply: ApiResponse<ActivationOrder>,
  { phone }: { phone: string },
) {
  // Another number has been typed meanwhile.
  if (padStartPhoneNumber(state.phone) !== padStartPhoneNumber(phone)) return;
  state.subscriberInfo = reply;
  state.phone = padStartPhoneNumber(phone);
  const { custEmail, simType } = reply.data ?? {};
  state.email = custEmail || (simType === 'ESIM' ? '' : NO_EMAIL);
  state.contactPhone = NO_CONTACT_PHONE;
  Object.assign(state, { localFile: {}, serverFile: {}, ekycInfo: {}, ekycRun: undefined, ekycFor: '' });
}

export const ActivationSubscriberSlice = createSlice({
  name: 'slice/ActivationSubscriberSlice',
  initialState,
  reducers: {
    resetData(state) {
      const { localFile, phone, serialSim, subscriberInfo, email, contactPhone } = initialState;
      Object.assign(state, { localFile, phone, serialSim, subscriberInfo, email, contactPhone });
    },
    updateLocalFile: merge('localFile'),
    setLocalFile: set('localFile'),
    updateServerFile: merge('serverFile'),
    setServerFile: set('serverFile'),
    setPhone(state, { payload }: PayloadAction<string>) {
      // The order belongs to the number that was checked.
      if (padStartPhoneNumber(payload) !== padStartPhoneNumber(state.phone)) state.subscriberInfo = null;
      state.phone = payload;
    },
    setSerialSim: set('serialSim'),
    setSubscriberInfo: set('subscriberInfo'),
    setCallInfo: set('callInfo'),
    setRtcConfig: set('rtcConfig'),
    setEmail: set('email'),
    setContactPhone: set('contactPhone'),
    changeGiftDelivery(state, { payload }: PayloadAction<GiftDelivery & { to: string }>) {
      const held = state.giftDelivery.to === payload.to ? state.giftDelivery : {};
      state.giftDelivery = { ...held, ...payload };
    },
    /** Without results a new run begins, with none of the pictures of the last one. */
    setEkycInfo: {
      prepare: (info: EkycOcrInfo) => ({ payload: info, meta: { run: generateId(8) } }),
      reducer(state, { payload, meta }: PayloadAction<EkycOcrInfo, string, { run: string }>) {
        state.ekycInfo = { ...payload, phone: state.phone };
        if (beginsRun(payload))
          Object.assign(state, { localFile: {}, serverFile: {}, ekycRun: meta.run, ekycFor: '' });
      },
    },
    updateEkycInfo: merge('ekycInfo'),
    setEkycFor: set('ekycFor'),
    updateCheckList(state, { payload }: PayloadAction<Partial<Checks>>) {
      for (const check of CHECKS) if (payload[check] !== undefined) state[check] = payload[check];
    },
  },
  extraReducers: (builder) =>
    replies(builder)<typeof checkSubscriber>('activation/checkSubscriber', takeOrder, {
      failed: (state, reply, arg) => reply && takeOrder(state, reply, arg),
    }),
});
