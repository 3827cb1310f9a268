import type { AppDispatch } from '@/store/RootState';
import { askSteadily } from '@/store/known/askSteadily';
import { thunkGetAllClanEvents, thunkGetMyClanEvents } from './socialOperations';

/** The user's meetings and those that they are invited to. */
export function askForMeetings(dispatch: AppDispatch) {
  askSteadily(dispatch, thunkGetAllClanEvents, undefined);
  askSteadily(dispatch, thunkGetMyClanEvents, undefined);
}
