import { AppState } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { network } from '@/platform/network';
import type { NetworkType } from '@/platform/network/types';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import type { ServerValue } from '@/services/http/ApiResponse';
import { nextChance } from '@/services/http/untilAnswered';
import {
  setCallCommand,
  setDataToSend,
  setIsLoggedIn,
  updateSessionTracking,
} from '@/store/calls/WebsocketSlice';
import { departures } from '@/store/chat/departures';
import { resumeGroupChanges } from '@/store/chat/groupReaders';
import { thunkGetThreads } from '@/store/chat/operations';
import { deliverWaiting, doubtIn, hasWaiting, noteDeparture, waitingIn } from '@/store/chat/sending';
import { isChatOutOfView, shownConversation, viewedConversation } from '@/store/chat/viewing';
import type { RootState } from '@/store/RootState';
import { store } from '@/store/store';
import { chance } from '@/utils/chance';
import { elapsed } from '@/utils/elapsed';
import { parsed } from '@/utils/parsed';
import { sameId } from '@/utils/sameId';
import { serverNow } from '@/utils/serverTime';
import { sleep } from '@/utils/sleep';
import { analyticFrames } from './analyticFrames';
import { catchUp, hasMissed, loadWanted } from './catchUp';
import { makeConnection, RECONNECT } from './connection';
import { receiveFrame } from './receiveFrame';
import { loginPatience, PATIENCE, watchLine } from './watchLine';
import { watchSignals } from './watchSignals';

/**
 * After a restart of the server all phones are back in the same second: who waits for nothing leaves it about so long
 * (ms), and never more than twenty seconds.
 */
const CALM = 13_000;
/** A phone that wakes up learns a moment later that its line has gone (ms). */
const MOMENT = 10_000;

/** The development environment has a chat host of its own. */
function address() {
  const { account, app } = store.getState();
  // Where the last one to come wins, this phone would throw out the one that its user has just logged in on.
  if (account.isElsewhere) return null;
  return app.env === 'DEV'
    ? EndpointConfig.baseWsUrl.replace('chat.', 'chat-dev.')
    : EndpointConfig.baseWsUrl;
}

/**
 * The app's one socket. It follows the store itself, not a redraw: each frame that is put there leaves, however many
 * come in one moment. Gives the way to end it.
 */
export function runSocket() {
  /** Counts logins and closes: work that began under an earlier one has no say any more. */
  let line = 0;
  /** What was missed is still being asked for. Until then nobody knows which messages are to be sent. */
  let catchingUp = false;
  let lastUser: string | undefined;
  /** The logins in a row that had no success. */
  let failures = 0;
  let looking: Promise<void> | undefined;
  /** When the server has said something last. Measured time may stand still while the phone sleeps. */
  let heardAt = serverNow();
  /** When the last line that worked has gone, and when the user or the network came back last. */
  let goneAt = -Infinity;
  let backAt = -Infinity;

  const watch = watchLine(() => connection.restart({ now: true }));
  const signals = watchSignals(watch);
  const whileOn = () => {
    const own = line;
    return () => own === line;
  };

  /** Asks for what was missed: once for all who want to know, however long the server leaves that unanswered. */
  async function look() {
    const own = (looking ??= catchUp(whileOn()));
    await own;
    if (looking === own) looking = undefined;
  }

  const connection = makeConnection({
    address,
    onOpen: sendLogin,
    publish: (socket) => socket && GlobalSettings.ApiSecret && awaitLogin(),
    onClose() {
      line++;
      looking = undefined;
      watch.forget();
      if (store.getState().websocket.isLoggedIn) goneAt = elapsed();
      store.dispatch(setIsLoggedIn(false));
    },
    onText(text) {
      heardAt = serverNow();
      const frame: ServerValue = parsed(text);
      if (!frame || typeof frame !== 'object') return;
      if (frame.command !== 'login') {
        awaitNews();
        signals.heard(frame);
        receiveFrame(frame);
      } else if (store.getState().websocket.isLoggedIn) watch.met('login');
      else if (frame.result === 'success') void onLogin();
      // A secret that has run out is renewed by the next request, and the new one logs in.
      else void store.dispatch(thunkGetThreads());
    },
  });

  const awaitLogin = () =>
    watch.hope('login', loginPatience(failures), () => {
      // Where no line comes about, requests may still get through.
      if (viewedConversation()) void loadWanted(whileOn());
      return Boolean(++failures);
    });

  function sendLogin() {
    const { ApiSecret: apiSecret, UserId: userId } = GlobalSettings;
    // The screens learn the phone's id anew; for a push the app may run without them.
    const deviceId = GlobalSettings.deviceId || store.getState().app.deviceId;
    if (apiSecret && connection.send({ command: 'login', apiSecret, userId, deviceId })) awaitLogin();
  }

  function connectSocket() {
    if (!connection.isOpen()) connection.connect();
    else if (!store.getState().websocket.isLoggedIn) sendLogin();
  }

  /**
   * Who reads an open conversation hopes for more: long silence may be a dead line. To look brings all of it once more,
   * which users pay for: it happens less and less often while nothing is missing.
   */
  function awaitNews(patience = PATIENCE.silence) {
    watch.hope('news', patience, async (isHoped) => {
      const isRead = Boolean(viewedConversation());
      if (isRead && (await hasMissed(() => loadWanted(isHoped), heardAt))) return true;
      if (isHoped()) awaitNews(isRead ? Math.min(2 * patience, 4 * PATIENCE.silence) : undefined);
      return false;
    });
  }

  /**
   * The app was away. A phone that sleeps ends no socket, but hears nothing, and the first words would be lost. A call
   * keeps it awake, and a server may end that with its socket.
   */
  function lookAround() {
    const { websocket, webRTC } = store.getState();
    if (!websocket.isLoggedIn) return;
    const maySleep = !webRTC.localStream;
    if (maySleep && serverNow() - heardAt > PATIENCE.sleep) return connection.restart({ now: true });
    watch.hope('news', 0, async (isHoped) => {
      if (await hasMissed(look, heardAt)) return true;
      if (isHoped()) awaitNews();
      return false;
    });
  }

  async function onLogin() {
    line++;
    const isOn = whileOn();
    const user = String(GlobalSettings.UserId);
    const isReturn = lastUser === user;
    lastUser = user;
    failures = 0;
    watch.met('login');
    awaitNews();
    departures.newLine();
    signals.again(isReturn);
    catchingUp = hasWaiting(store.getState());
    store.dispatch(setIsLoggedIn(true));
    store.dispatch(resumeGroupChanges());
    // A conversation that has opened before the login may lack what came in between.
    if (!isReturn && !catchingUp && !shownConversation()) return;
    const isCalm = !catchingUp && isChatOutOfView() && backAt < goneAt - MOMENT;
    if (isCalm) await nextChance(chance() * CALM);
    for (let doubt: number | null = 0; doubt !== null; doubt = doubtIn(store.getState())) {
      await sleep(doubt);
      if (isOn()) await look();
      if (!isOn()) return;
      catchingUp = false;
      store.dispatch(deliverWaiting());
    }
  }

  /** What can't leave now waits in its conversation. */
  function sendChat({ websocket: { isLoggedIn, dataToSend } }: RootState) {
    if (!isLoggedIn || !dataToSend) return;
    if (!catchingUp && connection.send(dataToSend)) awaitEcho(store.dispatch(noteDeparture(dataToSend)));
    store.dispatch(setDataToSend(null));
  }

  /** An echo comes in a moment. If it stays out, the server says by another way what it has. */
  function awaitEcho(bubbleId: string | undefined) {
    const isMissing = () => waitingIn(store.getState()).some((one) => one.bubbleId === bubbleId);
    watch.hope(`echo ${bubbleId}`, PATIENCE.words, async () => {
      if (isMissing()) await look();
      return isMissing();
    });
  }

  /** One after the other: taking a frame off the queue changes the store, which sends the next one. */
  function sendCall({ websocket: { isLoggedIn, callQueueData } }: RootState) {
    if (!isLoggedIn || !callQueueData?.length || !connection.send(callQueueData[0])) return;
    signals.left(callQueueData[0]);
    store.dispatch(setCallCommand(callQueueData.slice(1)));
  }

  function followUser(before: RootState, now: RootState) {
    const was = before.account.userInfo;
    const is = now.account.userInfo;
    const isLeft = now.account.isElsewhere && !before.account.isElsewhere;
    if (before.app.env !== now.app.env || isLeft) connection.restart();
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

  // What went by Wi-Fi is dead on mobile data, and no socket says so.
  let way: NetworkType | undefined;
  const stopNetwork = network.listen((type) => {
    if (type === 'none') return;
    const isFirst = way === undefined;
    const isOther = !isFirst && way !== type;
    way = type;
    if (isOther && connection.isLive()) connection.restart({ now: true });
    if (!isFirst) backAt = elapsed();
  });

  const report = (current: string) => store.dispatch(updateSessionTracking({ state: current }));
  const returns = AppState.addEventListener('change', (current) => {
    report(current);
    if (current !== 'active') return;
    connectSocket();
    lookAround();
    backAt = elapsed();
  });
  report(AppState.currentState);
  if (GlobalSettings.ApiSecret) connectSocket();
  else setTimeout(connectSocket, RECONNECT);

  return () => {
    unsubscribe();
    returns.remove();
    stopNetwork();
    connection.end();
  };
}
