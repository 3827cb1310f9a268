import { thunkGetMyPets } from '@/store/dove/socialOperations';
import { whileHere } from '@/utils/sameLogin';
import { DoveApi } from './api/DoveApi';
import { appBridge } from './appBridge';
import { isSuccess } from './http/isSuccess';

/** Two friends have done something together: their pet may have earned a reward, which opens. */
export async function showPetReward() {
  void appBridge.store?.dispatch(thunkGetMyPets());
  const reply = await whileHere(DoveApi.newPetReward());
  const { NavigatorUtil } = appBridge;
  if (reply && isSuccess(reply) && reply.data)
    NavigatorUtil?.whenFree(() =>
      NavigatorUtil.navigate('DovePetCompleteStreakScreen', reply.data as object),
    );
}
