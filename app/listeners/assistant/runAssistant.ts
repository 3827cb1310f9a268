import { GlobalSettings } from '@/constants/GlobalSettings';
import { PakoAIApi } from '@/services/api/PakoAIApi';
import { get } from '@/services/api/send';
import { appEvents } from '@/services/appEvents';
import { isSuccess } from '@/services/http/isSuccess';
import { readConfig } from '@/store/app/readConfig';
import { thunkGetConverations } from '@/store/pakoAI/operations';
import { hasLostWords } from '@/store/pakoAI/pages';
import { CHATBOT } from '@/store/pakoAI/talk';
import { PakoAIActions } from '@/store/pakoAI/PakoAISlice';
import { PakoAISocketRef } from '@/store/pakoAI/PakoAISocketRef';
import { store } from '@/store/store';
import { once } from '@/utils/once';
import { parsed } from '@/utils/parsed';
import { sameId } from '@/utils/sameId';
import { sameLogin } from '@/utils/sameLogin';
import { makeConnection } from '../socket/connection';
import { loginPatience, PATIENCE, watchLine } from '../socket/watchLine';

type Id = string | number;

/** How long after a broken line the next attempt comes (ms). */
const PAUSE = 2500;
/** As much of the conversation as shows whether words have arrived. */
const RECENT = 20;
/** A close with this code is meant. */
const MEANT = 1000;

/** Some services wrap the token into a record. */
const textOf = (token: unknown): string | undefined =>
  typeof token === 'string'
    ? token || undefined
    : (token as { verifyToken?: string } | null | undefined)?.verifyToken || undefined;

const isLogin = (text: string) => (parsed(text) as { command?: string }).command === 'customer_login';

/**
 * The assistant's own socket. It knows the user by a token of their own and follows the conversation that the service
 * names. Gives the way to end it.
 */
export function runAssistant() {
  const account = () => store.getState().account.userInfo;
  const assistant = () => store.getState().pakoAI;
  const historyUrl = () => readConfig().pakoAIGetConversationUrlV3;
  let token: string | null = null;
  /** The conversation that the last connection was started for, and whose it is. */
  let connectedFor: Id | undefined;
  let customerId: Id | undefined;

  const holdToken = (next: string | null) => {
    token = next;
    store.dispatch(PakoAIActions.setToken(next));
  };

  const watch = watchLine(() => connection.restart({ now: true, reason: '[PakoAIListener] force close' }));

  /** Pako may think for long, and people answer when they can: only the conversation tells a dead line from them. */
  function awaitAnswer() {
    const held = () => assistant().conversation?.messages ?? [];
    watch.hope('answer', PATIENCE.assistant, async () => {
      const { state, customer } = assistant();
      if (state === 'idle') return false;
      const user = account().userId;
      const reply = await PakoAIApi.getConversations(
        String(historyUrl()),
        token,
        CHATBOT,
        RECENT,
        0,
        customer?.customerId,
      );
      if (!sameId(account().userId, user)) return false;
      const { messages } = reply.conversation ?? {};
      // A conversation in which nobody has said anything may come without a list.
      const page = Array.isArray(messages) ? messages.filter(Boolean) : [];
      if (isSuccess(reply) && reply.conversation && hasLostWords(page, held())) return true;
      awaitAnswer();
      return false;
    });
  }

  const logIn = () =>
    connection.send({
      customerId,
      token: token ?? undefined,
      userId: GlobalSettings.UserId ?? null,
      command: 'customer_login',
      deviceId: GlobalSettings.deviceId,
    });

  const connection = makeConnection({
    address: () => (connectedFor === undefined ? null : String(readConfig().pakoAIDomainV3)),
    pause: PAUSE,
    last: MEANT,
    publish: (socket) => {
      PakoAISocketRef.current = socket;
      if (socket) awaitLogin();
    },
    onOpen: logIn,
    onText(text) {
      if (assistant().state !== 'idle') awaitAnswer();
      if (!isLogin(text)) return;
      watch.met('login');
      failures = 0;
      store.dispatch(PakoAIActions.setIsLoggedIn(true));
    },
    onClose() {
      watch.forget();
      store.dispatch(PakoAIActions.setIsLoggedIn(false));
    },
  });

  /** The logins in a row that had no answer. */
  let failures = 0;
  const awaitLogin = () => watch.hope('login', loginPatience(failures), () => Boolean(++failures));

  /** Asks who the user is to the assistant, and which conversation is theirs. */
  async function load({ fresh = false } = {}) {
    const isHere = sameLogin();
    if (account().apiSecret) {
      const url = readConfig().pakoAIGetTokenUrl;
      if (!url) return;
      const options = { notShowError: true, noCache: fresh };
      const reply = await get<unknown, { token?: unknown }>(String(url), null, options);
      const given = isSuccess(reply) && textOf(reply.token);
      // Somebody else may have logged in since.
      if (!given || !account().apiSecret || !isHere()) return;
      holdToken(given);
    } else holdToken(null);
    await store.dispatch(
      thunkGetConverations({
        url: String(historyUrl()),
        token,
        chatBotId: readConfig().pakoAIChatBotIdV3 as Id,
        take: 0,
        skip: 0,
        customerId: assistant().customer?.customerId,
      }),
    );
  }

  /** A new conversation gets a connection of its own, once it is known for whom. */
  function follow() {
    const id = assistant().conversation?.conversationId;
    if (id === undefined || id === null || sameId(id, connectedFor)) return;
    if (Boolean(account().apiSecret) !== Boolean(token)) return;
    const isUnderWay = connection.isLive() && !assistant().isLoggedIn;
    connectedFor = id;
    if (isUnderWay) return;
    customerId = assistant().customer?.customerId;
    if (connection.isLive()) connection.restart({ now: true, reason: '[PakoAIListener] force close' });
    else connection.connect();
  }

  /** Nothing of the former user is left: neither token nor socket nor a visitor's words. */
  function changeUser() {
    connectedFor = undefined;
    connection.restart();
    store.dispatch(PakoAIActions.leave());
    holdToken(null);
    void load();
  }

  let last = { user: account(), url: historyUrl() };
  let { state: talk } = assistant();
  const unsubscribe = store.subscribe(() => {
    const before = last;
    const { state } = assistant();
    if (state === 'sent' && talk !== state) awaitAnswer();
    talk = state;
    last = { user: account(), url: historyUrl() };
    const [was, is] = [before.user, last.user];
    if (was !== is && (Boolean(was.apiSecret) !== Boolean(is.apiSecret) || !sameId(was.userId, is.userId)))
      return changeUser();
    if (was.apiSecret !== is.apiSecret || before.url !== last.url) void load();
    follow();
  });

  /** Somebody waits for the link: a new token and a new attempt, also after a close that was meant. */
  async function renew() {
    if (assistant().isLoggedIn) return;
    await load({ fresh: true });
    if (assistant().isLoggedIn) return;
    if (connection.isOpen()) logIn();
    else connection.connect();
  }
  const stopHearing = appEvents.listen(
    'PAKO_AI_LINK',
    () => void once(`assistant link ${account().userId}`, renew),
  );

  holdToken(null);
  void load();

  return () => {
    unsubscribe();
    stopHearing();
    connection.end(MEANT);
  };
}
