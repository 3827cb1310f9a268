import { sendForSure } from '@/services/http/sendForSure';
import { tellFailure } from '@/services/http/tellFailure';
import { thunkGetPetDetail, thunkUpdatePet } from '@/store/dove/socialOperations';
import { store } from '@/store/store';
import { lastWish } from '@/services/http/lastWish';

type Id = string | number;

export const petNameKey = (petUserId: Id | undefined) => `pet/${petUserId}/name`;

/** Gives the pet of two friends another name: the one that was typed last. True once the server has taken it. */
export async function renamePet(petUserId: Id, name: string): Promise<boolean> {
  const key = petNameKey(petUserId);
  const outcome = await lastWish({
    key,
    wish: name,
    send: (isWanted) =>
      sendForSure({
        key: `${key} on its way`,
        wish: name,
        spends: false,
        isWanted,
        send: () => store.dispatch(thunkUpdatePet({ petUserId, params: { name } })).unwrap(),
        ask: () => store.dispatch(thunkGetPetDetail(petUserId)).unwrap(),
        isDone: ({ data }) => data?.name === name,
        again: () => void renamePet(petUserId, name),
        what: 'đổi tên pet',
      }),
  });
  if (outcome?.is === 'refused') tellFailure(outcome.reply);
  return outcome?.is === 'done';
}
