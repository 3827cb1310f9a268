import type {
  AssistantExchange,
  ChatGroup,
  ChatMessage,
  ChatProfile,
  ChatThread,
  FriendRecord,
  FriendRequest,
  Id,
} from '@/store/chat/records';
import { formFile } from '@/platform/formFile';
import type { UploadWatch } from '@/platform/network/sendHttp';
import { appBridge } from '../appBridge';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { fresh, get, inPath, own, ownFresh, post, quiet } from './send';
import { sendForm, type UploadFile } from './upload';

const at = (path: string) => `${EndpointConfig.baseUrlChat}/api/v1/${path}`;

/** Where the older assistant's questions and answers are read. A question changes what is answered here. */
export const CHATGPT_HISTORY = at('gpt');

export interface ContactEntry {
  name: string;
  phone: string;
}

/** Conversations, friends and groups of the chat host. A reply is a success when its `result` is "success". */
export const ChatApi = {
  getThreads: () => get<unknown, { threads: ChatThread[] }>(at('chat/threads'), null, ownFresh),
  getGroups: () => get<unknown, { groups: ChatGroup[] }>(at('group/my'), null, ownFresh),
  getFriends: () =>
    get<unknown, { friends: FriendRecord[]; friendRequests: FriendRequest[] }>(
      at('friend/my'),
      null,
      ownFresh,
    ),
  getThreadDetail: (threadId: Id) =>
    get<unknown, { thread: ChatThread; chats: ChatMessage[] }>(
      at(`chat/thread/${inPath(threadId)}`),
      null,
      ownFresh,
    ),
  getGroupDetail: (groupId: Id) =>
    get<unknown, { group: ChatGroup }>(at(`group/detail/${inPath(groupId)}`), null, fresh),
  deleteThread: (threadId: Id) => post(at('chat/delete'), { threadIds: [threadId] }),

  searchChats: (q = '') =>
    get<unknown, { chats: (ChatMessage & { thread: ChatThread })[] }>(at('chat/search'), { q }, own),
  searchChatsInGroups: (q = '') =>
    get<unknown, { chats: (ChatMessage & { group: ChatGroup })[] }>(at('group/search'), { q }, own),
  searchFriends: (phone?: string, username?: string) =>
    get<unknown, { users: ChatProfile[] }>(
      at('friend/search'),
      { phone: phone || undefined, username: username || undefined },
      quiet,
    ),

  uploadContacts: (contacts: ContactEntry[] = []) => post(at('friend/upload'), { contacts }, own),
  addFriend: ({ phone, message, username, missionCommunityId }: FriendInvitation) =>
    post(at('friend/add'), { phone, message, username, missionCommunityId }),
  acceptFriend: (userId: Id) => post(at('friend/accept'), { userId }, quiet),
  rejectFriend: (userId: Id) => post(at('friend/reject'), { userId }),
  unfriend: (friendId: Id) => post(at('friend/unfriend'), { friendId }),

  createNewGroup: ({ name, users, image }: { name: string; users: Id[]; image?: string }) =>
    post<unknown, { group: ChatGroup }>(at('group/create'), { name, users, image }),
  addMembers: ({ groupId, phones, userIds }: { groupId: Id; phones?: string[]; userIds?: Id[] }) =>
    post<unknown, { addedUsers: unknown[] }>(at('group/add'), { groupId, phones, userIds }, quiet),
  /** One at a time: `userIds` is the member's id itself. */
  removeMembers: ({ groupId, userIds }: { groupId: Id; userIds: Id }) =>
    post(at('group/remove'), { groupId, userIds }, quiet),
  leaveGroup: ({ groupId }: { groupId: Id }) => post(at('group/leave'), { groupId }, quiet),
  deleteGroup: ({ groups }: { groups: Id[] }) => post(at('group/delete'), { groups }, quiet),
  renameGroup: ({ groupId, name }: { groupId: Id; name: string }) =>
    post(at('group/update'), { groupId, name }),
  changeBgrGroup: ({ groupId, image }: { groupId: Id; image: string }) =>
    post(at('group/update'), { groupId, image }),
  /** The name of a member inside the group. */
  setNickName: ({ groupId, targetId, nickname }: { groupId: Id; targetId: Id; nickname: string }) =>
    post(at('group/setNickname'), { groupId, targetId, nickname }),
  /** The user's own name in every conversation. */
  changeNickName: ({ nickname }: { nickname: string }) => post(at('user/update'), { nickname }),

  /** `media`: where each file is kept, in their order. `getFullUrl` completes a path with the chat host. */
  chatUpload: (files: UploadFile[], watch?: UploadWatch) =>
    sendForm<unknown, { media: { path: string }[] }>(
      at('chat/upload'),
      async (form) => {
        for (const file of files) form.append('files', await formFile.toFormFile(file));
      },
      { notShowError: true, headers: { 'content-type': 'multipart/form-data; charset=utf-8' }, watch },
    ),

  /** A visitor's questions are asked without any secret, not even the application's. */
  getChatGPTHistory: (page = 0, limit = 100) => {
    const { apiSecret, userId } = appBridge.store?.getState().account.userInfo ?? {};
    return get<unknown, { page: number; chats: AssistantExchange[] }>(
      CHATGPT_HISTORY,
      { page, limit },
      { ...quiet, headers: { apisecret: apiSecret || null, userid: userId } },
    );
  },
};

export interface FriendInvitation {
  phone?: string;
  username?: string;
  message?: string;
  /** The contest mission that the invitation is part of. */
  missionCommunityId?: string | null;
}
