/*
 * Each operation sends its request and hands the server's reply back to its caller, refusals
 * included. The assistant's thunk writes question and answer into the chat, and the two uploads
 * record picture addresses in their slices. Both uploads run inside `whileBusy` and rely on the
 * server returning the addresses in the order front, back, face. The push for a call touches no
 * store.
 */
import { appBridge } from '@/services/appBridge';
import { AccountApi } from '@/services/api/AccountApi';
import { chatGPTAction } from '@/services/api/chatGPTAction';
import { CommonApi } from '@/services/api/CommonApi';
import { post, quiet } from '@/services/api/send';
import type { UploadFile } from '@/services/api/upload';
import { settings } from '@/constants/settings';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { isSuccess } from '@/services/http/isSuccess';
import { whileBusy } from '@/services/whileBusy';
import { ActivationSubscriberActions, eKYCActions } from '@/store/activation/actions';
import type { EkycOcrInfo } from '@/store/activation/ActivationSubscriberSlice';
import type { ServerFiles } from '@/store/activation/pictureCheck';
import { ChatActions } from '@/store/chat/actions';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { generateId } from '@/utils/generateId';

/**
 * Operations that the app's vocabulary has and that nothing in it starts: the assistant's answer in one piece, two
 * uploads of a card with its owner's face, and a push that calls a friend's phone.
 */

async function answerTo(prompt: string): Promise<{ result: string; response?: string }> {
  // Gives either a reader of the streamed answer or a finished result; the latter has no `read`
  // and is passed on as it is.
  const reader = await chatGPTAction(prompt);
  if (!('read' in reader)) return reader;
  let text = '';
  // Joins the pieces until the stream reports its end; a piece without a value adds nothing. "Xin
  // " and "chào" become "Xin chào".
  for (let piece = await reader.read(); !piece.done; piece = await reader.read()) text += piece.value ?? '';
  // The status alone is not enough: a 200 with no text also counts as failed.
  return reader.status === 200 && text ? { result: 'success', response: text } : { result: 'failed' };
}

/**
 * The question enters the chat before the request is made, so it stays there when the answer is a
 * failure. A failed reply sets the state back to idle just as a success does.
 */
export const thunkChatGPTAction = createAppAsyncThunk(
  'chat/chatgpt',
  async ({ message }: { message: string }, { dispatch, getState }) => {
    dispatch(ChatActions.appendChatGPTChat({ message, myUserId: getState().account.userInfo.userId ?? '' }));
    dispatch(ChatActions.setChatGPTState('sending'));
    const reply = await answerTo(message);
    // Takes out the question where the answer repeats it in brackets: for "Hi", the reply "(Hi)
    // Hello" becomes "Hello". Only the first occurrence goes. If nothing is left, no message is
    // added; the returned reply keeps the full text.
    const response = reply.result === 'success' ? reply.response?.replace(`(${message}) `, '') : undefined;
    if (response)
      dispatch(
        ChatActions.appendChatGPTChat({ message: response, tempChatId: generateId(12), state: 'idle' }),
      );
    dispatch(ChatActions.setChatGPTState('idle'));
    return reply;
  },
);

/**
 * Anything but a list counts as empty, so taking addresses out by position gives undefined rather
 * than throwing.
 */
const addressesIn = ({ data }: ApiResponse<string[]>) => (Array.isArray(data) ? data : []);

/** Front, back and face of a SIM's owner, read and compared in one go. */
export const uploadFile = createAppAsyncThunk(
  'activation/uploadFile',
  ({ files, type }: { files: UploadFile[]; type: number }, { dispatch, getState }) =>
    whileBusy(async () => {
      // The files must come in the order front, back, face, as the addresses are told apart by
      // position alone.
      const stored = await CommonApi.uploadFiles(files, type, undefined, true);
      // A refused upload ends here with its reply: no address is stored and no check is requested.
      if (!isSuccess(stored)) return stored;
      const [image_front, image_back, image_liveness] = addressesIn(stored);
      const sent: ServerFiles = { image_front, image_back, image_liveness };
      // Stored before the check, so the addresses remain even if the check is refused.
      dispatch(ActivationSubscriberActions.setServerFile(sent));
      const { subscriberInfo, phone } = getState().activationSubscriber;
      // A missing order code is sent as null, since an undefined field would vanish from the JSON.
      const order = { phone, orderCode: subscriberInfo?.data?.orderCode ?? null };
      const checked = await post<EkycOcrInfo>(
        `${EndpointConfig.baseApiUrl}/hoamang/check-cmt-and-ekyc`,
        { image_portrait: image_liveness, image_front, image_back, ...order },
        quiet,
      );
      // A success without data changes nothing. Otherwise the result is stored before the
      // navigation, so the next screen can find it in the store.
      if (isSuccess(checked) && checked.data) {
        dispatch(ActivationSubscriberActions.setEkycInfo(checked.data));
        appBridge.NavigatorUtil?.navigate('DoveActivationInformationScreen', {});
      }
      return checked;
    }),
);

/**
 * The pictures may come as files or as texts; both fields go to the account's upload as given,
 * null included.
 */
interface AccountFiles {
  file?: UploadFile[] | null;
  file_content?: string[] | null;
}

export const eKYCUploadFile = createAppAsyncThunk(
  'ekyc/eKYCUploadFile',
  ({ file, file_content }: AccountFiles, { dispatch }) =>
    whileBusy(async () => {
      const stored = await AccountApi.uploadFiles(file, file_content, true);
      const [image_front, image_back, image_liveness] = addressesIn(stored as ApiResponse<string[]>);
      // A refusal leaves the earlier addresses as they were, and the caller still gets the reply.
      if (isSuccess(stored)) dispatch(eKYCActions.setServerFile({ image_front, image_back, image_liveness }));
      return stored;
    }),
);

/** The server wants to know which service asks: its name and key are settings of the build. */
export const callFriend = (userId: string | number, data: object) =>
  post(`${EndpointConfig.baseUrlChat}/api/v1/user/sendVoipNotification`, {
    userId,
    data,
    ...settings.callService,
  });
