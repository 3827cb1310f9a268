import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { settings } from '@/constants/settings';
import type { CallInfo } from '@/services/calls/frames';
import type { Lifetimes } from '@/store/lifetimes';

/** How the two sides of a call find each other. */
export interface RTCConfig {
  iceServers?: unknown;
  iceCandidatePoolSize?: number;
}

export interface WebRTCState {
  /** Room of the agent's verification call. */
  roomId: string | null;
  callId: string | number | null;
  channel: string;
  rtcConfig: RTCConfig;
  rtcCallConfig: RTCConfig;
  remoteStream: unknown;
  localStream: unknown;
  audio: boolean;
  /** The far side shows itself. */
  video: boolean;
  callStatus: string | null;
  /** The way to the other side is broken just now; it may come back by itself. */
  isInterrupted: boolean;
  calling: boolean;
  /** An incoming call that waits for its ringing request. */
  ringing: string | number | null;
  /** The signal that announced the call. */
  callInfo: CallInfo | null;
}

const initialState: WebRTCState = {
  roomId: null,
  callId: null,
  channel: 'channels',
  rtcConfig: { iceServers: settings.iceServers.agent, iceCandidatePoolSize: 10 },
  rtcCallConfig: { iceServers: settings.iceServers.users, iceCandidatePoolSize: 100 },
  remoteStream: null,
  localStream: null,
  audio: true,
  video: true,
  callStatus: null,
  isInterrupted: false,
  calling: false,
  ringing: null,
  callInfo: null,
};

const set =
  <K extends keyof WebRTCState>(key: K) =>
  (state: WebRTCState, { payload }: PayloadAction<WebRTCState[K]>) => {
    state[key] = payload;
  };

export const webRTCLifetimes: Lifetimes<WebRTCState> = {
  roomId: 'always, unstored',
  callId: 'always, unstored',
  channel: 'always, unstored',
  rtcConfig: 'always, unstored',
  rtcCallConfig: 'always, unstored',
  remoteStream: 'always, unstored',
  localStream: 'always, unstored',
  audio: 'always, unstored',
  video: 'always, unstored',
  callStatus: 'always, unstored',
  isInterrupted: 'always, unstored',
  calling: 'always, unstored',
  ringing: 'always, unstored',
  callInfo: 'always, unstored',
};

/** One call at a time, between users or with an agent. */
export const WebRTCSlice = createSlice({
  name: 'slice/WebRTCSlice',
  initialState,
  reducers: {
    setRingingState: set('ringing'),
    setCallingState: set('calling'),
    setRoomId(state, { payload }: PayloadAction<string | null>) {
      Object.assign(state, { roomId: payload, remoteStream: null, audio: true, video: true });
    },
    setCallId(state, { payload }: PayloadAction<string | number | null>) {
      Object.assign(state, { callId: payload, remoteStream: null });
    },
    setRemoteStream: set('remoteStream'),
    setLocalStream: set('localStream'),
    setChannel: set('channel'),
    setCallStatus: set('callStatus'),
    setInterrupted: set('isInterrupted'),
    setRTCConfig: set('rtcConfig'),
    setVideo: set('video'),
    setAudio: set('audio'),
    setCallInfo: set('callInfo'),
  },
});

export const WebRTCActions = WebRTCSlice.actions;
