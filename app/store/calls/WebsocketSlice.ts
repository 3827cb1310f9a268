import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CallFrame } from '@/services/calls/frames';
import type { ChatMessage } from '@/store/chat/records';
import { zonedNow } from '@/store/zonedNow';
import type { Lifetimes } from '@/store/lifetimes';
import { msSince } from '@/utils/msSince';
import { vietnamNow } from '@/utils/vietnamTime';

interface ScreenVisit {
  name?: string;
  params?: object;
  navigatedTime: string;
}

/** A message on its way to a friend or a group. */
export interface ChatSocketFrame {
  command?: string;
  toId?: string | number;
  groupId?: string | number;
  chat?: ChatMessage;
  missionCommunityId?: string | null;
}

interface TimeOnCall {
  screen: string;
  value: number;
  orderCode?: string;
  phone?: string;
}

export interface WebsocketState {
  /** The current socket has answered the login with success. */
  isLoggedIn: boolean;
  /** The chat outbox: one frame that waits for the socket listener. */
  dataToSend: ChatSocketFrame | null;
  screenTracking: ScreenVisit;
  screenTrackingToSend: { screen: string; value: number; params?: object } | null;
  callWaitingTimeToSend: TimeOnCall | null;
  callTimeToSend: TimeOnCall | null;
  sessionTracking: { state: string; params?: object; time: string };
  sessionTrackingToSend: { value: number; time: string } | null;
  /** Call frames that wait to be sent, oldest first. */
  callQueueData: CallFrame[] | null;
}

interface CallDuration {
  duration: number;
  orderCode?: string;
  phone?: string;
}

const secondsSince = (time: string) => Math.floor(msSince(time) / 1000);

const numbersAsText = (record: object) =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [key, Number.isFinite(value) ? String(value) : value]),
  );

export const websocketLifetimes: Lifetimes<WebsocketState> = {
  isLoggedIn: 'always, unstored',
  dataToSend: 'untilOtherUser, unstored',
  screenTracking: 'always, unstored',
  screenTrackingToSend: 'always, unstored',
  callWaitingTimeToSend: 'always, unstored',
  callTimeToSend: 'always, unstored',
  sessionTracking: 'always, unstored',
  sessionTrackingToSend: 'always, unstored',
  callQueueData: 'untilOtherUser, unstored',
};

/** How the rest of the app hands frames to the socket listener, and what the listener reports back. */
export const WebsocketSlice = createSlice({
  name: 'websocketSlice',
  initialState: (): WebsocketState => ({
    isLoggedIn: false,
    dataToSend: null,
    screenTracking: { navigatedTime: vietnamNow() },
    screenTrackingToSend: null,
    callWaitingTimeToSend: null,
    callTimeToSend: null,
    sessionTracking: { state: 'inactive', time: vietnamNow() },
    sessionTrackingToSend: null,
    callQueueData: null,
  }),
  reducers: {
    setIsLoggedIn(state, { payload }: PayloadAction<boolean>) {
      state.isLoggedIn = payload;
    },
    setDataToSend(state, { payload }: PayloadAction<ChatSocketFrame | null>) {
      const metadata = payload?.chat?.metadata;
      state.dataToSend =
        metadata && typeof metadata === 'object'
          ? { ...payload, chat: { ...payload.chat, metadata: numbersAsText(metadata) } }
          : payload;
    },
    addCallCommand(state, { payload }: PayloadAction<CallFrame>) {
      state.callQueueData = [...(state.callQueueData ?? []), payload];
    },
    setCallCommand(state, { payload }: PayloadAction<CallFrame[] | null>) {
      state.callQueueData = payload;
    },
    /** Closes the time on the screen in view and starts the next one's. */
    updateScreenTracking(state, { payload }: PayloadAction<{ name?: string; params?: object }>) {
      const { name, params, navigatedTime } = state.screenTracking;
      // Two params records always count as different, even with the same contents.
      if (name && (name !== payload.name || params || payload.params)) {
        state.screenTrackingToSend = { screen: name, value: secondsSince(navigatedTime), params };
      }
      state.screenTracking = { name: payload.name, params: payload.params, navigatedTime: vietnamNow() };
    },
    updateSessionTracking(state, { payload }: PayloadAction<{ state: string; params?: object }>) {
      const { state: before, time } = state.sessionTracking;
      if (before === 'active' && ['inactive', 'background'].includes(payload.state)) {
        state.sessionTrackingToSend = { value: secondsSince(time), time: zonedNow() };
      }
      state.sessionTracking = { state: payload.state, params: payload.params, time: vietnamNow() };
    },
    updateCallWaitingTime(state, { payload }: PayloadAction<CallDuration>) {
      const { duration, orderCode, phone } = payload;
      state.callWaitingTimeToSend = { screen: 'ActivateCallWaitingTime', value: duration, orderCode, phone };
    },
    updateCallTime(state, { payload }: PayloadAction<CallDuration>) {
      const { duration, orderCode, phone } = payload;
      state.callTimeToSend = { screen: 'ActivateCallTime', value: duration, orderCode, phone };
    },
  },
});

export const {
  setIsLoggedIn,
  setDataToSend,
  addCallCommand,
  setCallCommand,
  updateScreenTracking,
  updateSessionTracking,
  updateCallWaitingTime,
  updateCallTime,
} = WebsocketSlice.actions;
