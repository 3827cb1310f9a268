import type { AppDispatch } from '@/store/RootState';
import { askSteadily } from '@/store/known/askSteadily';
import {
  thunkGetAllBadges,
  thunkGetAllItem,
  thunkGetAllMission,
  thunkGetDoveConfig,
  thunkGetDoveSeason,
  thunkGetUserMission,
} from './operations';

/** The game's season and, when they are `due`, its lists: what a lost connection keeps away comes when it is back. */
export function askForGame(dispatch: AppDispatch, logged: boolean, due: boolean) {
  if (logged && due) askSteadily(dispatch, thunkGetUserMission, undefined);
  askSteadily(dispatch, thunkGetDoveSeason, undefined);
  if (!due) return;
  askSteadily(dispatch, thunkGetAllMission, undefined);
  askSteadily(dispatch, thunkGetAllBadges, undefined);
  askSteadily(dispatch, thunkGetAllItem, undefined);
  askSteadily(dispatch, thunkGetDoveConfig, undefined);
}
