import type { AsyncThunkAction } from '@reduxjs/toolkit';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { untilAnswered } from '@/services/http/untilAnswered';
import {
  isConversationOpen,
  isPending,
  isSameConversation,
  saysMore,
  type Viewed,
} from '@/store/chat/conversations';
import { departures } from '@/store/chat/departures';
import {
  thunkGetGroupDetail,
  thunkGetGroups,
  thunkGetThreadDetail,
  thunkGetThreads,
} from '@/store/chat/operations';
import type { Conversation } from '@/store/chat/records';
import { isSure } from '@/store/known/KnownSlice';
import { hasWaiting } from '@/store/chat/sending';
import { shownConversation, viewedConversation } from '@/store/chat/viewing';
import type { AppDispatch, RootState } from '@/store/RootState';
import { store } from '@/store/store';
import { elapsed } from '@/utils/elapsed';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import { serverNow } from '@/utils/serverTime';
import { sleep } from '@/utils/sleep';

type Question = AsyncThunkAction<ApiResponse, unknown, { state: RootState; dispatch: AppDispatch }>;

/** How far behind the server's other answers a line may be that works (ms). */
const BEHIND = 2000;

/** The conversations whose messages have to be known: the one on the screen, and those with something unsent. */
function wanted() {
  const { threads, groups } = store.getState().chat;
  const shown = shownConversation();
  const matters = (one: Viewed & Conversation) => one.chats.some(isPending) || isSameConversation(one, shown);
  return [
    ...threads
      .filter((one) => !one.isTemp && matters(one))
      .map(({ threadId }) => thunkGetThreadDetail(threadId)),
    ...groups.filter(matters).map(({ groupId }) => thunkGetGroupDetail(groupId)),
  ];
}

/** Somebody reads a conversation, or hopes that their words arrive. */
const isUrgent = () => Boolean(viewedConversation()) || hasWaiting(store.getState());

let asked = 0;

/** Each until the server has answered, as long as `isOn`. No other line's question stands for one of these. */
async function loadAll(questions: Question[], isOn: () => boolean) {
  const load = (question: Question) => () => store.dispatch(question).unwrap();
  await Promise.all(questions.map((one) => untilAnswered(`chat ${++asked}`, load(one), { isOn, isUrgent })));
}

/** What the server has of the conversations that matter now. */
export const loadWanted = (isOn: () => boolean) => loadAll(wanted(), isOn);

/** Brings what was missed while the line was down. `isOn`: the login that it is for still stands. */
export async function catchUp(isOn: () => boolean) {
  const at = elapsed();
  await loadAll([thunkGetThreads(), thunkGetGroups()], isOn);
  await loadWanted(isOn);
  if (isOn()) departures.answered(at);
}

/** What others have said, as far as this phone knows. No line brings the records of calls. */
function heard() {
  const { chat, account } = store.getState();
  const shown = shownConversation();
  const all = [...chat.threads, ...chat.groups];
  const unread = all.filter(({ isUnread, lastType }) => isUnread && lastType !== 'call');
  const theirs = all
    .filter((one) => isConversationOpen(one, shown))
    .flatMap(({ chats }) => chats)
    .filter(({ userId, type }) => type !== 'call' && !sameId(userId, account.userInfo.userId));
  return {
    unread: new Map(
      unread.map((one) => ['groupId' in one ? `group ${one.groupId}` : `thread ${one.threadId}`, one]),
    ),
    said: theirs.map(({ chatId }) => String(chatId)),
  };
}

/** The clocks of two servers may differ so much (ms). */
const APART = 10_000;

/** Somebody has said something since the line was heard last. A list or a history has told it first. */
function isSilent(heardAt: number) {
  const { chat, account } = store.getState();
  return [...chat.threads, ...chat.groups].some(({ lastTime, lastType, lastUserId }) => {
    const time = readDate(lastTime)?.valueOf() ?? 0;
    const isTheirs = lastUserId != null && !sameId(lastUserId, account.userInfo.userId);
    return isTheirs && lastType !== 'call' && time > heardAt + APART && time <= serverNow();
  });
}

/** Only a list that was there before can say what is new. */
const hasLists = () => {
  const state = store.getState();
  return isSure(state, 'chat/get-threads') && isSure(state, 'chat/get-groups');
};

/** Whether the server knows more than the line has brought, which was heard last at that time. */
export async function hasMissed(load: () => Promise<void>, heardAt: number) {
  const before = heard();
  const hadLists = hasLists();
  await load();
  const now = heard();
  const isNew =
    hadLists &&
    [...now.unread].some(([id, one]) => !before.unread.has(id) || saysMore(one, before.unread.get(id)));
  // Until a conversation has been loaded, all of it is new.
  const isLonger = before.said.length > 1 && now.said.some((one) => !before.said.includes(one));
  if (!isNew && !isLonger && !isSilent(heardAt)) return false;
  await sleep(BEHIND);
  return true;
}
