import { askSteadily } from '@/store/known/askSteadily';
import { thunkGetAllClanEvents, thunkGetMyClanEvents } from './socialOperations';

/** The user's meetings and those that they are invited to. */
export function askForMeetings() {
  askSteadily(thunkGetAllClanEvents);
  askSteadily(thunkGetMyClanEvents);
}
