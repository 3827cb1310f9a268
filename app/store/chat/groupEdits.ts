import { ChatApi } from '@/services/api/ChatApi';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { isSuccess } from '@/services/http/isSuccess';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { tellUntold } from '@/services/http/tellFailure';
import { orReload } from '@/services/http/untilAnswered';
import { getFullUrl } from '@/utils/getFullUrl';
import { lastWish } from '@/services/http/lastWish';
import type { UploadFile } from '@/platform/formFile/types';
import type { AppDispatch } from '../RootState';
import { ChatSlice } from './ChatSlice';
import { changeReaders } from './groupReaders';
import { conversationLists, thunkGetGroupDetail } from './operations';
import type { GroupMember, Id } from './records';

/**
 * A group's looks change at once. Nothing is taken back when the server refuses: the group as it really is comes as soon
 * as the server answers. Who may read it changes with the server's word (`groupReaders.ts`).
 */
type Edit<Result = ApiResponse> = (dispatch: AppDispatch) => Promise<Result>;

const { renameGroup, updateGroupImage, updateMemberNickname } = ChatSlice.actions;

type Change = ReturnType<typeof renameGroup | typeof updateMemberNickname>;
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

  /** The picture shows at once from this phone, and stays when the server has it. The one chosen last counts. */
  setImage:
    (groupId: Id, file: UploadFile): Edit<void> =>
    async (dispatch) => {
      dispatch(updateGroupImage({ groupId, image: file.uri }));
      const reply = await lastWish({
        key: `picture of group ${groupId}`,
        wish: file.uri,
        prepare: () => ChatApi.chatUpload([file]),
        async send(isWanted, stored): Promise<ApiResponse> {
          const path = isSuccess(stored) ? stored.media?.[0]?.path : undefined;
          if (!path) return { ...stored, result: 'failed' };
          const image = getFullUrl(path, EndpointConfig.baseUrlChat);
          const changed = await ChatApi.changeBgrGroup({ groupId, image });
          if (isSuccess(changed) && isWanted()) dispatch(updateGroupImage({ groupId, image }));
          return changed;
        },
      });
      if (!reply) return;
      await sending(dispatch, groupId, Promise.resolve(reply));
      // The upload is quiet, and the picture that was chosen goes again.
      if (!isSuccess(reply)) tellUntold(reply, 'Chưa đổi được ảnh nhóm. Bạn thử lại nhé!');
    },

  add:
    (groupId: Id, members: GroupMember[]): Edit<void> =>
    (dispatch) =>
      dispatch(changeReaders({ groupId, kind: 'add', members })),

  remove:
    (groupId: Id, member: GroupMember): Edit<void> =>
    (dispatch) =>
      dispatch(changeReaders({ groupId, kind: 'remove', members: [member] })),

  /** The user leaves the group, or deletes it for everybody. */
  end:
    (groupId: Id, kind: 'leave' | 'delete'): Edit<void> =>
    (dispatch) =>
      dispatch(changeReaders({ groupId, kind, members: [] })),
};
