import { ChatApi } from '@/services/api/ChatApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { tellFailure } from '@/services/http/tellFailure';
import { untilAnswered } from '@/services/http/untilAnswered';
import { sameId } from '@/utils/sameId';
import { sameLogin } from '@/utils/sameLogin';
import type { AppDispatch, RootState } from '../RootState';
import { changeId, ChatSlice } from './ChatSlice';
import { conversationLists, thunkGetGroupDetail } from './operations';
import type { GroupChange, Id } from './records';
import { deliverWaiting } from './sending';

/**
 * Who may read a group changes with the server's word, never before: somebody who seems to be gone would read what isn't
 * meant for them. Until then the change stands in the state, is asked for again and again, and own words to the group
 * wait for it.
 */
type Operation<Result> = (dispatch: AppDispatch, getState: () => RootState) => Result;

const { addMembers, beginGroupChange, endGroupChange, removeGroup, removeMember } = ChatSlice.actions;

const idsOf = ({ members }: GroupChange) => members.map(({ basicProfile }) => basicProfile?.id ?? '');

function send(change: GroupChange): Promise<ApiResponse> {
  const { groupId, kind } = change;
  if (kind === 'leave') return ChatApi.leaveGroup({ groupId });
  if (kind === 'delete') return ChatApi.deleteGroup({ groups: [groupId] });
  const userIds = idsOf(change);
  return kind === 'add'
    ? ChatApi.addMembers({ groupId, userIds })
    : ChatApi.removeMembers({ groupId, userIds: userIds[0] });
}

/** Whether the group is as the user wants it; null when nobody can say. */
async function isSo(change: GroupChange): Promise<boolean | null> {
  const { groups, answered } = await ChatApi.getGroups();
  if (answered === false || !Array.isArray(groups)) return null;
  const group = groups.find((one) => sameId(one?.groupId, change.groupId));
  if (!group) return change.kind !== 'add';
  const isIn = (id: Id) => group.users?.some(({ basicProfile }) => sameId(basicProfile?.id, id));
  if (change.kind === 'add') return idsOf(change).every(isIn);
  return change.kind === 'remove' && !idsOf(change).some(isIn);
}

const running = new Set<string>();

/** `isUnsure`: it may have been asked for already, so the server is asked first. */
const settle =
  (change: GroupChange, isUnsure = false): Operation<Promise<void>> =>
  async (dispatch) => {
    const id = changeId(change);
    if (running.has(id)) return;
    running.add(id);
    const { groupId, kind, members } = change;
    const isHere = sameLogin();
    let isDone = false;
    let refusal: ApiResponse | undefined;
    await untilAnswered(`readers ${id}`, async () => {
      const before = isUnsure ? await isSo(change) : false;
      if (before === null) return { answered: false };
      const reply = before ? null : await conversationLists.changing(send(change));
      isUnsure = true;
      if (reply && !isSuccess(reply)) {
        if (reply.answered === false) return reply;
        refusal = reply;
        // Somebody else may have done it before.
        const after = await isSo(change);
        if (after === null) return { answered: false };
        isDone = after;
      } else isDone = true;
      return { answered: true };
    });
    running.delete(id);
    if (!isHere()) return;
    dispatch(endGroupChange(change));
    if (!isDone) {
      if (refusal) tellFailure(refusal);
    } else if (kind === 'add') dispatch(addMembers({ groupId, user: members }));
    else if (kind === 'remove')
      for (const userId of idsOf(change)) dispatch(removeMember({ groupId, userId }));
    else dispatch(removeGroup(groupId));
    if (!isDone || kind === 'add' || kind === 'remove') void dispatch(thunkGetGroupDetail(groupId));
    dispatch(deliverWaiting());
  };

export const changeReaders =
  (change: GroupChange): Operation<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().chat.groupChanges.some((one) => changeId(one) === changeId(change))) return;
    dispatch(beginGroupChange(change));
    await dispatch(settle(change));
  };

/** Takes up what was open when the app was closed. */
export const resumeGroupChanges = (): Operation<void> => (dispatch, getState) => {
  for (const change of getState().chat.groupChanges) void dispatch(settle(change, true));
};
