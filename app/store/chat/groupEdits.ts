import { ChatApi } from '@/services/api/ChatApi';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { isSuccess } from '@/services/http/isSuccess';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { orReload } from '@/services/http/untilAnswered';
import { getFullUrl } from '@/utils/getFullUrl';
import type { UploadFile } from '@/platform/formFile/types';
import type { AppDispatch } from '../RootState';
import { ChatSlice } from './ChatSlice';
import { conversationLists, thunkGetGroupDetail, thunkGetGroups } from './operations';
import type { GroupMember, Id } from './records';

/**
 * Changes to a group are seen at once. Nothing is taken back when the server refuses: the group as it really is comes
 * as soon as the server answers.
 */
type Edit = (dispatch: AppDispatch) => Promise<ApiResponse>;

const { addMembers, renameGroup, updateGroupImage, updateMemberNickname, removeMember, removeGroup } =
  ChatSlice.actions;

type Change = ReturnType<
  typeof renameGroup | typeof updateMemberNickname | typeof addMembers | typeof removeMember
>;
let newest: Change | undefined;

const sending = (dispatch: AppDispatch, groupId: Id, sent: Promise<ApiResponse>) =>
  orReload(conversationLists.changing(sent), `group ${groupId}`, () =>
    dispatch(thunkGetGroupDetail(groupId)).unwrap(),
  );

async function edited(
  dispatch: AppDispatch,
  groupId: Id,
  change: Change,
  send: () => Promise<ApiResponse>,
): Promise<ApiResponse> {
  dispatch(change);
  newest = change;
  const reply = await sending(dispatch, groupId, send());
  if (!isSuccess(reply)) return reply;
  // What the server said before it knew of the change may have brought the old state back.
  if (newest === change) dispatch(change);
  else void dispatch(thunkGetGroupDetail(groupId));
  return reply;
}

export const groupEdits = {
  rename:
    (groupId: Id, name: string): Edit =>
    (dispatch) =>
      edited(dispatch, groupId, renameGroup({ groupId, name }), () => ChatApi.renameGroup({ groupId, name })),

  setNickname:
    (groupId: Id, userId: Id, nickname: string): Edit =>
    (dispatch) =>
      edited(dispatch, groupId, updateMemberNickname({ groupId, userId, nickname }), () =>
        ChatApi.setNickName({ groupId, targetId: userId, nickname }),
      ),

  /** The picture shows at once from this phone, and stays when the server has it. */
  setImage:
    (groupId: Id, file: UploadFile): Edit =>
    (dispatch) => {
      dispatch(updateGroupImage({ groupId, image: file.uri }));
      const send = async (): Promise<ApiResponse> => {
        const stored = await ChatApi.chatUpload([file]);
        const path = isSuccess(stored) ? stored.media?.[0]?.path : undefined;
        if (!path) return { ...stored, result: 'failed' };
        const image = getFullUrl(path, EndpointConfig.baseUrlChat);
        const reply = await ChatApi.changeBgrGroup({ groupId, image });
        if (isSuccess(reply)) dispatch(updateGroupImage({ groupId, image }));
        return reply;
      };
      return sending(dispatch, groupId, send());
    },

  /** `members` stand in the group until the server's own records of them have come. */
  add:
    (groupId: Id, members: GroupMember[], userIds: Id[]): Edit =>
    (dispatch) =>
      edited(dispatch, groupId, addMembers({ groupId, user: members }), () =>
        ChatApi.addMembers({ groupId, userIds }),
      ),

  remove:
    (groupId: Id, userId: Id): Edit =>
    (dispatch) =>
      edited(dispatch, groupId, removeMember({ groupId, userId }), () =>
        ChatApi.removeMembers({ groupId, userIds: userId }),
      ),

  /** `send` leaves the group or deletes it. */
  end:
    (groupId: Id, send: () => Promise<ApiResponse>): Edit =>
    async (dispatch) => {
      dispatch(removeGroup(groupId));
      const reply = await orReload(conversationLists.changing(send()), 'groups', () =>
        dispatch(thunkGetGroups()).unwrap(),
      );
      // A list that came meanwhile may have brought it back.
      if (isSuccess(reply)) dispatch(removeGroup(groupId));
      return reply;
    },
};
