import { MyMusicAction, MyMusicSlice, thunkGetMusicPlayList } from './MyMusicSlice';

const { reducer } = MyMusicSlice;
const heard = (data: unknown) =>
  thunkGetMusicPlayList.fulfilled({ errors: null, data } as never, 'request', undefined);

test('a list that came empty leaves the one from before', () => {
  let state = reducer(undefined, heard([{ id: 1 }]));
  state = reducer(state, thunkGetMusicPlayList.pending('request', undefined));
  expect(state.loadingState).toBe(true);
  state = reducer(state, heard([]));
  expect(state).toMatchObject({ loadingState: false, dataPlayList: [{ id: 1 }] });
  expect(reducer(state, MyMusicAction.setShowControl(true)).isShowControl).toBe(true);
});
