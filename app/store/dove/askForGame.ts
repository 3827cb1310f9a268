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
export function askForGame(logged: boolean, due: boolean) {
  if (logged && due) askSteadily(thunkGetUserMission);
  askSteadily(thunkGetDoveSeason);
  if (!due) return;
  askSteadily(thunkGetAllMission);
  askSteadily(thunkGetAllBadges);
  askSteadily(thunkGetAllItem);
  askSteadily(thunkGetDoveConfig);
}
