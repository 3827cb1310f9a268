import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { NctApi } from '@/services/api/NctApi';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';

export const thunkGetMusicPlayList = createAppAsyncThunk('myMusic/getPlayList', () => NctApi.getPlayList());

interface MyMusicState {
  dataPlayList: unknown[];
  loadingState: boolean;
  listPlayAudio: unknown[];
  currentPlay: unknown;
  isShowControl: boolean;
  showBubbleAudio: boolean;
}

const initialState: MyMusicState = {
  dataPlayList: [],
  loadingState: false,
  listPlayAudio: [],
  currentPlay: null,
  isShowControl: false,
  showBubbleAudio: false,
};

/** The music of an earlier player. The store doesn't hold it: the docked player has a slice of its own. */
export const MyMusicSlice = createSlice({
  name: 'slice/MyMusicSlice',
  initialState,
  reducers: {
    setChooseListPlay(state, { payload }: PayloadAction<unknown[]>) {
      state.listPlayAudio = payload;
    },
    setCurrentPlay(state, { payload }: PayloadAction<unknown>) {
      state.currentPlay = payload;
    },
    setShowControl(state, { payload }: PayloadAction<boolean>) {
      state.isShowControl = payload;
    },
    setShowBubbleAudio(state, { payload }: PayloadAction<boolean>) {
      state.showBubbleAudio = payload;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(thunkGetMusicPlayList.pending, (state) => {
      state.loadingState = true;
    });
    builder.addCase(thunkGetMusicPlayList.fulfilled, (state, { payload }) => {
      state.loadingState = false;
      const list: unknown = payload?.data;
      if (Array.isArray(list) && list.length) state.dataPlayList = list;
    });
    builder.addCase(thunkGetMusicPlayList.rejected, (state) => {
      state.loadingState = false;
    });
  },
});

export const MyMusicAction = MyMusicSlice.actions;
