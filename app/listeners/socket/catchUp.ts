import { isPending } from '@/store/chat/conversations';
import {
  thunkGetGroupDetail,
  thunkGetGroups,
  thunkGetThreadDetail,
  thunkGetThreads,
} from '@/store/chat/operations';
import { shownConversation } from '@/store/chat/viewing';
import { store } from '@/store/store';
import { sameId } from '@/utils/sameId';
import { sleep } from '@/utils/sleep';

const PAUSE = 3000;

/** The conversations whose messages have to be known: the one on the screen, and those with something unsent. */
function wanted() {
  const { threads, groups } = store.getState().chat;
  const shown = shownConversation();
  return [
    ...threads
      .filter((one) => !one.isTemp && (one.chats.some(isPending) || sameId(one.threadId, shown?.threadId)))
      .map(
        ({ threadId }) =>
          () =>
            store.dispatch(thunkGetThreadDetail(threadId)).unwrap(),
      ),
    ...groups
      .filter((one) => one.chats.some(isPending) || sameId(one.groupId, shown?.groupId))
      .map(
        ({ groupId }) =>
          () =>
            store.dispatch(thunkGetGroupDetail(groupId)).unwrap(),
      ),
  ];
}

type Load = () => Promise<{ answered?: boolean }>;

/** Each until the server has answered, as long as `isOn`. */
const loadAll = (loads: Load[], isOn: () => boolean) =>
  Promise.all(
    loads.map(async (load) => {
      while (isOn()) {
        const reply = await load().catch(() => ({ answered: false }));
        if (reply.answered !== false) return;
        await sleep(PAUSE);
      }
    }),
  );

/** Brings what was missed while the line was down. `isOn`: the login that it is for still stands. */
export async function catchUp(isOn: () => boolean) {
  await loadAll(
    [() => store.dispatch(thunkGetThreads()).unwrap(), () => store.dispatch(thunkGetGroups()).unwrap()],
    isOn,
  );
  await loadAll(wanted(), isOn);
}
