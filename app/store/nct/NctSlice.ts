import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import type { thunkGetNct } from './operations';

export interface NctTrack {
  key: string;
  name: string;
  artistName: string;
  /** In seconds. */
  duration: number;
  /** Address of its picture. */
  image?: string;
  streamURL?: { stream?: string; type?: string }[];
}

export interface NctState {
  audioList: NctTrack[];
  status: 'pause' | 'play';
  /** The user has started the music service once. */
  confirmToUse?: boolean;
  displayState: 'hidden' | 'quickControl' | 'modal';
  currentAudio?: NctTrack;
  /** Playing position in seconds. */
  currentTime?: number;
}

const initialState: NctState = {
  audioList: [],
  status: 'pause',
  confirmToUse: false,
  displayState: 'hidden',
};

export const nctLifetimes: Lifetimes<NctState> = {
  audioList: 'always',
  status: 'always, unstored',
  confirmToUse: 'untilLogout',
  displayState: 'always, unstored',
  currentAudio: 'untilOtherUser',
  currentTime: 'untilOtherUser',
};

export const NctSlice = createSlice({
  name: 'slice/NctSlice',
  initialState,
  reducers: {
    confirmToUse(state) {
      state.confirmToUse = true;
    },
    setCurrentAudio(state, { payload }: PayloadAction<NctTrack | undefined>) {
      state.currentAudio = payload;
    },
    setCurrentTime(state, { payload }: PayloadAction<number>) {
      state.currentTime = payload;
    },
    setStatus(state, { payload }: PayloadAction<NctState['status']>) {
      state.status = payload;
    },
    setDisplayState(state, { payload }: PayloadAction<NctState['displayState']>) {
      state.displayState = payload;
    },
  },
  extraReducers: (builder) =>
    // The charts come as a list or as a record; their tracks play one after the other.
    replies(builder)<typeof thunkGetNct>('nct/thunkGetNct', (state, { data }) => {
      state.audioList = Object.values(data ?? {}).flatMap((chart) => rowsOf<NctTrack>(chart?.items, 'key'));
    }),
});

export const NctActions = NctSlice.actions;
