import { push } from '@/platform/push';
import type { PushPayload } from '@/platform/push/types';
import { appEvents } from '@/services/appEvents';
import type { CallFrame } from '@/services/calls/frames';
import { handleWSMessage } from '@/services/calls/receiveCall';
import { appBridge } from '@/services/appBridge';
import { showPetReward } from '@/services/showPetReward';
import { Toast } from '@/services/Toast';
import { AccountActions } from '@/store/account/AccountSlice';
import { ChatActions } from '@/store/chat/actions';
import type { ChatFrame } from '@/store/chat/ChatSlice';
import {
  groupOf,
  isConversationOpen,
  kindOf,
  metadataOf,
  partnerWith,
  readMessage,
} from '@/store/chat/conversations';
import { messageWords } from '@/store/chat/messageWords';
import {
  thunkGetGroupDetail,
  thunkGetGroups,
  thunkGetThreadDetail,
  thunkGetThreads,
} from '@/store/chat/operations';
import { waitingIn } from '@/store/chat/sending';
import { shownConversation, viewedConversation } from '@/store/chat/viewing';
import { store } from '@/store/store';
import { sameId } from '@/utils/sameId';

interface SocketFrame extends Partial<Omit<ChatFrame, 'command'>> {
  command?: string;
  result?: string;
  /** Why the server refuses, in words for the user. */
  reason?: string;
  /** 1: the message has moved a shared pet's streak. */
  pet?: number | string;
}

const CALL_COMMANDS = new Set([
  'call',
  'onRinging',
  'ringing',
  'onOffer',
  'offer',
  'onAnswer',
  'answer',
  'onReject',
  'reject',
  'onHangup',
  'hangup',
  'onCancel',
  'cancel',
  'candidate',
  'onNoAnswer',
  'onCallFailed',
  'onSpeakerStatus',
  'onCameraStatus',
]);

/** With them a call is over, and the server has written its record. */
const CALL_ENDS = new Set(['onReject', 'reject', 'onHangup', 'hangup', 'onCancel', 'cancel', 'onNoAnswer']);

/** No line brings the records of calls, and who declines or misses one never leaves the conversation. */
function loadCallRecord() {
  void store.dispatch(thunkGetThreads());
  const { threadId } = shownConversation() ?? {};
  if (threadId) void store.dispatch(thunkGetThreadDetail(threadId));
}

const myId = () => store.getState().account.userInfo.userId;

/** Merges the message, and loads the list that doesn't know its conversation yet. Tells whether it was there already. */
function take(frame: SocketFrame) {
  const { payload } = store.dispatch(ChatActions.appendChat({ ...(frame as ChatFrame), myUserId: myId() }));
  if (payload.reloadThreads) void store.dispatch(thunkGetThreads());
  if (payload.reloadGroups) void store.dispatch(thunkGetGroups());
  return payload.isKnown;
}

/** For whom an open group has been asked for, and in which opening. */
const strangers = new Set<string>();

/** Who speaks in the open group and isn't known there has just been brought in: its detail tells their name. */
function meet({ chat, group }: SocketFrame) {
  const { groupId } = viewedConversation() ?? {};
  const held = groupOf(store.getState().chat, groupId);
  if (!held || chat?.userId == null || !sameId(group?.groupId, groupId)) return;
  const id = `${appBridge.rootNavigation?.getCurrentRoute()?.key} ${chat.userId}`;
  if (partnerWith(held.users, chat.userId) || strangers.has(id)) return;
  strangers.add(id);
  void store.dispatch(thunkGetGroupDetail(held.groupId));
}

const CHANNEL = 'velkor-channel-id';

function notify({ title, body, ...payload }: PushPayload) {
  push.notify({
    ...payload,
    title: title ?? '',
    body: body ?? '',
    channelId: CHANNEL,
    android_channel_id: CHANNEL,
    'gcm.notification.android_channel_id': CHANNEL,
  });
}

/** What the phone's notice says of a message. */
const wordsOf = ({ chat }: SocketFrame) => (chat ? messageWords[kindOf(chat)].short(chat) : '');

function announce(frame: SocketFrame) {
  const { chat, group, from } = frame;
  if (!chat || sameId(from?.userId, myId())) return;
  const { chatId } = chat;
  const place = group ? { groupId: group.groupId } : { threadId: chat.threadId };
  if (isConversationOpen({ ...place, userId1: group ? undefined : from?.userId }, viewedConversation()))
    return;
  if (group)
    notify({ title: group.name, body: `${from?.fullname ?? ''}: ${wordsOf(frame)}`, ...place, chatId });
  else notify({ title: from?.fullname, body: wordsOf(frame), ...place, chatId });
}

const checkPet = ({ pet }: SocketFrame) => {
  if (Number(pet) === 1) void showPetReward();
};

/** The server refuses an own message: the user can try again. */
function refused({ chat, reason }: SocketFrame) {
  const { tempChatId } = chat ? metadataOf(chat) : {};
  const own = waitingIn(store.getState()).find((one) => metadataOf(one).tempChatId === tempChatId);
  if (!tempChatId || !own?.bubbleId) return;
  store.dispatch(ChatActions.changeOwn({ bubbleId: own.bubbleId, change: { sendStatus: 'failed' } }));
  if (reason) Toast.show(reason);
}

/** An own message has arrived. The frame of a group names the group in its message only. */
function confirmed(frame: SocketFrame) {
  const { chat } = frame;
  const groupId = chat?.threadId ? undefined : chat?.groupId;
  take({ ...frame, group: groupId === undefined ? frame.group : { groupId } });
  appEvents.emit('WS', frame);
}

/** Whatever the chat server says once this phone is logged in. */
export function receiveFrame(sent: SocketFrame) {
  const { command = '', result } = sent;
  if (CALL_COMMANDS.has(command)) {
    handleWSMessage(sent as CallFrame);
    if (CALL_ENDS.has(command) && result !== 'failed') loadCallRecord();
    return;
  }
  const frame = { ...sent, chat: sent.chat && readMessage(sent.chat) };
  switch (command) {
    case 'chat':
    case 'groupChat':
      if (result === 'success') confirmed(frame);
      else refused(frame);
      if (command === 'chat') checkPet(frame);
      break;
    case 'onChat':
    case 'onGroupChat': {
      const isKnown = take(frame);
      meet(frame);
      if (!isKnown) announce(frame);
      if (command === 'onChat') checkPet(frame);
      break;
    }
    case 'onServerClose':
      store.dispatch(AccountActions.updateState({ isElsewhere: true }));
      break;
    default:
  }
}
