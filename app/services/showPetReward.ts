import { thunkGetMyPets } from '@/store/dove/socialOperations';
import { DoveApi } from './api/DoveApi';
import { appBridge } from './appBridge';
import { isSuccess } from './http/isSuccess';

/** Two friends have done something together: their pet may have earned a reward, which opens. */
export async function showPetReward() {
  const user = () => appBridge.store?.getState().account.userInfo.userId;
  const owner = user();
  void appBridge.store?.dispatch(thunkGetMyPets());
  const reply = await DoveApi.newPetReward();
  const { NavigatorUtil } = appBridge;
  if (isSuccess(reply) && reply.data && user() === owner)
    NavigatorUtil?.whenFree(() =>
      NavigatorUtil.navigate('DovePetCompleteStreakScreen', reply.data as object),
    );
}
