import { useCallback, useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isSuccess } from '@/services/http/isSuccess';
import { ChatActions } from '@/store/chat/actions';
import { threadWith } from '@/store/chat/conversations';
import {
  thunkGetFriends,
  thunkGetGroupDetail,
  thunkGetThreadDetail,
  thunkGetThreads,
} from '@/store/chat/operations';
import type { ChatProfile, Id } from '@/store/chat/records';
import { useMessages } from '@/store/chat/useMessages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { sameId } from '@/utils/sameId';
import type { ConversationInfo } from './useConversation';

/** "missing": the server doesn't know it; "failed": nobody could be asked; "reading": the phone has it, in a moment. */
export type Opening = 'loading' | 'reading' | 'open' | 'missing' | 'failed';

function profileWith(id: Id): ChatProfile | undefined {
  const { friends, friendRequests, groups } = store.getState().chat;
  return [
    ...friends.map(({ basicProfile }) => basicProfile),
    ...friendRequests.map(({ detail }) => detail),
    ...groups.flatMap(({ users }) => users.map(({ basicProfile }) => basicProfile)),
  ].find((one) => sameId(one?.id, id));
}

/** Finds the conversation with a person whom nobody has written to from here, or begins one. */
async function findPartner(partnerId: Id): Promise<Opening> {
  const me = store.getState().account.userInfo.userId;
  const isThere = () => Boolean(threadWith(store.getState().chat.threads, me, partnerId));
  if (isThere()) return 'open';
  const reply = await store.dispatch(thunkGetThreads()).unwrap();
  if (isThere()) return 'open';
  if (!isSuccess(reply)) return 'failed';
  if (!profileWith(partnerId)) {
    const friends = await store.dispatch(thunkGetFriends()).unwrap();
    if (!isSuccess(friends)) return 'failed';
  }
  const profile = profileWith(partnerId);
  if (!profile) return 'missing';
  store.dispatch(ChatActions.createTempThread({ ...profile, userId1: me ?? '' }));
  return 'open';
}

/** Loads the conversation whenever another one is shown, and tells whether there is one. */
export function useOpening({ group, thread, groupId, threadId, partnerId }: ConversationInfo) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<{ of?: string; is: Opening }>({ is: 'loading' });
  const isTemp = Boolean(thread?.isTemp);
  const id = groupId ? `group ${groupId}` : threadId ? `thread ${threadId}` : `user ${partnerId}`;

  const load = useEffectEvent(async (): Promise<Opening> => {
    if (isTemp) return 'open';
    if (!groupId && !threadId) return partnerId ? findPartner(partnerId) : 'missing';
    const reply = await (groupId
      ? dispatch(thunkGetGroupDetail(groupId)).unwrap()
      : dispatch(thunkGetThreadDetail(threadId!)).unwrap());
    if (isSuccess(reply)) return 'open';
    return reply.answered === false ? 'failed' : 'missing';
  });
  const run = useEffectEvent((isCurrent: () => boolean) => {
    setState({ of: id, is: 'loading' });
    void load()
      .catch((): Opening => 'failed')
      .then((is) => isCurrent() && setState({ of: id, is }));
  });
  const [turn, setTurn] = useState(0);
  useEffect(() => {
    let isCurrent = true;
    run(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [id, isTemp, turn]);

  // Back on the line, the user needn't ask for it.
  const isOnline = useAppSelector(({ websocket }) => websocket.isLoggedIn);
  const tryAgain = useEffectEvent(() => {
    if (state.of === id && state.is === 'failed') setTurn((one) => one + 1);
  });
  useEffect(() => {
    if (isOnline) tryAgain();
  }, [isOnline]);

  const held = group ?? thread;
  useMessages(held);
  const loaded = state.of === id ? state.is : 'loading';
  const opening = (): Opening => {
    if (held?.inStorage) return loaded === 'failed' ? 'failed' : 'reading';
    return held ? 'open' : loaded === 'open' ? 'missing' : loaded;
  };
  return {
    /** What is held is shown at once, whatever the server says. A group that was left is gone. */
    opening: opening(),
    isLoaded: loaded === 'open',
    /** What is held is shown, and nobody brought the rest. */
    isCutShort: loaded === 'failed' || loaded === 'missing',
    again: useCallback(() => setTurn((one) => one + 1), []),
  } as const;
}
