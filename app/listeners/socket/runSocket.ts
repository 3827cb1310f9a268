import { AppState } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import type { ServerValue } from '@/services/http/ApiResponse';
import {
  setCallCommand,
  setDataToSend,
  setIsLoggedIn,
  updateSessionTracking,
} from '@/store/calls/WebsocketSlice';
import { metadataOf } from '@/store/chat/conversations';
import { thunkGetThreads } from '@/store/chat/operations';
import { deliverWaiting, hasWaiting } from '@/store/chat/sending';
import { shownConversation } from '@/store/chat/viewing';
import type { RootState } from '@/store/RootState';
import { store } from '@/store/store';
import { sameId } from '@/utils/sameId';
import { analyticFrames } from './analyticFrames';
import { catchUp } from './catchUp';
import { makeConnection, RECONNECT } from './connection';
import { receiveFrame } from './receiveFrame';
import { watchEchoes } from './watchEchoes';

const parse = (text: string): ServerValue => {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
};

/** The development environment has a chat host of its own. */
const address = () =>
  store.getState().app.env === 'DEV'
    ? EndpointConfig.baseWsUrl.replace('chat.', 'chat-dev.')
    : EndpointConfig.baseWsUrl;

/**
 * The app's one socket. It follows the store itself, not a redraw: each frame that is put there leaves, however many
 * come in one moment. Gives the way to end it.
 */
export function runSocket() {
  /** Counts logins and closes: work that began under an earlier one has no say any more. */
  let line = 0;
  /** What was missed is still being asked for. Until then nobody knows which messages are to be sent. */
  let catchingUp = false;
  /** The own messages that have left since the login. */
  const sent = new Set<string>();
  let awaitEcho: ReturnType<typeof watchEchoes> | undefined;
  let lastUser: string | undefined;

  const connection = makeConnection({
    address,
    onOpen: sendLogin,
    onClose() {
      line++;
      store.dispatch(setIsLoggedIn(false));
    },
    onText(text) {
      const frame = parse(text);
      if (!frame || typeof frame !== 'object') return;
      if (frame.command !== 'login') receiveFrame(frame);
      else if (frame.result === 'success') void onLogin();
      // A secret that has run out is renewed by the next request, and the new one logs in.
      else void store.dispatch(thunkGetThreads());
    },
  });

  function sendLogin() {
    const { ApiSecret: apiSecret, UserId: userId } = GlobalSettings;
    // The screens learn the phone's id anew; for a push the app may run without them.
    const deviceId = GlobalSettings.deviceId || store.getState().app.deviceId;
    if (apiSecret) connection.send({ command: 'login', apiSecret, userId, deviceId });
  }

  function connectSocket() {
    if (!connection.isOpen()) connection.connect();
    else if (!store.getState().websocket.isLoggedIn) sendLogin();
  }

  async function onLogin() {
    const own = ++line;
    const isOn = () => own === line;
    const user = String(GlobalSettings.UserId);
    const isReturn = lastUser === user;
    lastUser = user;
    sent.clear();
    awaitEcho = watchEchoes(isOn, () => connection.restart({ now: true }));
    catchingUp = hasWaiting(store.getState());
    store.dispatch(setIsLoggedIn(true));
    // A conversation that has opened before the login may lack what came in between.
    if (!isReturn && !catchingUp && !shownConversation()) return;
    await catchUp(isOn);
    if (!isOn()) return;
    catchingUp = false;
    store.dispatch(deliverWaiting());
  }

  /** What can't leave now waits in its conversation. */
  function sendChat({ websocket: { isLoggedIn, dataToSend } }: RootState) {
    if (!isLoggedIn || !dataToSend) return;
    const { toId, groupId, chat = {} } = dataToSend;
    // A message's own id is unique in its conversation only.
    const { tempChatId } = metadataOf(chat);
    const id = `${toId} ${groupId} ${tempChatId}`;
    if (!catchingUp && !sent.has(id) && connection.send(dataToSend)) {
      sent.add(id);
      awaitEcho?.(tempChatId);
    }
    store.dispatch(setDataToSend(null));
  }

  /** One after the other: taking a frame off the queue changes the store, which sends the next one. */
  function sendCall({ websocket: { isLoggedIn, callQueueData } }: RootState) {
    if (!isLoggedIn || !callQueueData?.length || !connection.send(callQueueData[0])) return;
    store.dispatch(setCallCommand(callQueueData.slice(1)));
  }

  function followUser(before: RootState, now: RootState) {
    const was = before.account.userInfo;
    const is = now.account.userInfo;
    if (before.app.env !== now.app.env) connection.restart();
    else if (was.apiSecret === is.apiSecret) return;
    else if (!is.apiSecret) connection.restart();
    // The socket speaks for whom it has logged in.
    else if (was.apiSecret && !sameId(was.userId, is.userId)) connection.restart({ now: true });
    else connectSocket();
  }

  let state = store.getState();
  const unsubscribe = store.subscribe(() => {
    const before = state;
    const now = store.getState();
    state = now;
    if (before.account !== now.account || before.app !== now.app) followUser(before, now);
    if (before.websocket === now.websocket) return;
    for (const frame of analyticFrames(now, before.websocket)) connection.send(frame);
    if (before.websocket.dataToSend !== now.websocket.dataToSend) sendChat(now);
    sendCall(store.getState());
  });

  const report = (current: string) => store.dispatch(updateSessionTracking({ state: current }));
  const watch = AppState.addEventListener('change', (current) => {
    report(current);
    if (current === 'active') connectSocket();
  });
  report(AppState.currentState);
  if (GlobalSettings.ApiSecret) connectSocket();
  else setTimeout(connectSocket, RECONNECT);

  return () => {
    unsubscribe();
    watch.remove();
    connection.end();
  };
}
