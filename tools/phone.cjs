/**
 * Plays a phone for one exported bundle: node phone.cjs android|ios BUNDLE [PLAN]. Without a plan it prints the first
 * screen's texts. A plan (JSON) names a back end, a login and the routes to open; whatever fails to draw fails it.
 */
const fs = require('node:fs');
const http = require('node:http');
const vm = require('node:vm');

const [, , os, bundle, planFile] = process.argv;
// The toolkit replaces the console and parts of `process`.
const { exit } = process;
const { queueMicrotask, setImmediate, setTimeout } = globalThis;
const say = (text) => fs.writeSync(1, `${text}\n`);
const LIMIT = 20000;
const plan = planFile ? JSON.parse(fs.readFileSync(planFile, 'utf8')) : undefined;
/** What the back end has answered: the phones' own engine has no way to it and hears the same. */
const heard = {};

/** One request of the app. `done` gets status, headers and text of the reply; a status of 0 says that none came. */
function ask({ method, url, headers, body }, done) {
  const { host, hostname, port, pathname, search } = new URL(url);
  // Every name of the back end is this machine.
  if (!hostname.endsWith('localhost')) return void done(0);
  const request = http.request(
    { host: '127.0.0.1', port, method, path: pathname + search, headers: { ...headers, host } },
    (reply) => {
      let text = '';
      reply.setEncoding('utf8').on('data', (part) => (text += part));
      reply.on('end', () => {
        heard[`${method} ${url}`] = [reply.statusCode, reply.headers, text];
        done(...heard[`${method} ${url}`]);
      });
    },
  );
  request.on('error', () => done(0));
  request.end(body);
}

process.on('uncaughtException', (error) => {
  say(error?.stack ?? String(error));
  exit(1);
});

// Newer Nodes load `fetch` and all that belongs to it when first asked, which needs what goes below.
Reflect.get(globalThis, 'Response');

// Node has them, the phones' engine hasn't.
for (const [owner, names] of [
  [Array, ['fromAsync']],
  [Array.prototype, ['toSorted']],
  [Object.getPrototypeOf(Uint8Array.prototype), ['toSorted', 'toReversed', 'with']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
  [Intl, ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale']],
  [globalThis, ['FinalizationRegistry', 'SharedArrayBuffer', 'Atomics']],
])
  for (const name of names) delete owner[name];

/** Something that can be called, read and awaited without end: a native module that does nothing. */
const nothing = (known = {}) =>
  new Proxy(function () {}, {
    get: (_, key) => {
      if (key in known) return known[key];
      if (key === Symbol.toPrimitive) return () => '';
      if (key === 'then' || typeof key === 'symbol') return undefined;
      // Native classes carry a capital; packages extend them.
      if (/^[A-Z]/.test(key)) return class {};
      if (key === 'addListener') return () => ({ remove() {} });
      return key.endsWith('Async') ? async () => undefined : () => undefined;
    },
    has: () => true,
  });

/** What the native side says by itself goes to the modules that the toolkit has registered. */
const callable = {};
const emit = (name, ...args) => callable.RCTDeviceEventEmitter?.().emit(name, ...args);

const problems = [];
const trouble = (text) => {
  problems.push(text);
  say(text.slice(0, 1500));
};

/** Without one, nobody answers. */
const line = typeof ask === 'function' ? ask : (_request, done) => setTimeout(() => done(0), 0);

let requests = 0;
/** How many replies are on their way. */
let open = 0;
function exchange(id, method, url, headers, data) {
  const done = (status, replyHeaders, text) => {
    open--;
    if (status) {
      emit('didReceiveNetworkResponse', [id, status, replyHeaders, url]);
      emit('didReceiveNetworkData', [id, text]);
    }
    emit('didCompleteNetworkResponse', [id, status ? null : 'No line', false]);
  };
  open++;
  if (url.endsWith('/call/ringing')) {
    const reply = { ...CALL, command: 'ringing', result: 'success', offer: JSON.stringify(DESCRIPTION) };
    return void setTimeout(() => done(200, {}, JSON.stringify(reply)), 0);
  }
  line({ method, url, headers, body: data?.string }, done);
}

const track = (kind) => ({
  id: `${kind}-${++requests}`,
  kind,
  label: kind,
  enabled: true,
  readyState: 'live',
  remote: false,
  constraints: {},
  settings: { facingMode: 'user' },
});

/** A back end, a login and the screens to open. */
const PLAN = typeof plan === 'object' ? plan : undefined;
if (PLAN) globalThis.VELKOR_SETTINGS = PLAN.settings;

// The toolkit puts a `performance` of its own in the place of this one.
const { performance: measured } = globalThis;
const clock = () => measured.now();

/** What a call changes on the phone around the app. */
const around = { isAboveLock: false, hasSound: false, usesCamera: false };
/** The friend who rings at the end of the walk. */
const CALL = { callId: 901, uuid: '0badcafe-0000-4000-8000-000000000901' };
const DESCRIPTION = { type: 'offer', sdp: 'v=0' };
const described = async () => ({ sdpInfo: DESCRIPTION, transceiversInfo: [] });

const screen = { width: 1080, height: 2340, scale: 3, fontScale: 1 };
const points = { width: 360, height: 780, scale: 3, fontScale: 1 };
const frameOf = (one) => [0, 0, points.width, /Scroll|Root|Screen/.test(one?.view) ? points.height : 48];
const constants = {
  NativeDOMCxx: {
    measure: (one, done) => done(...frameOf(one), 0, 0),
    measureInWindow: (one, done) => done(...frameOf(one)),
    measureLayout: (one, _from, _fail, done) => done(...frameOf(one)),
    getBoundingClientRect: frameOf,
  },
  PlatformConstants: {
    getConstants: () => ({
      isTesting: false,
      forceTouchAvailable: false,
      interfaceIdiom: 'phone',
      osVersion: '18.0',
      systemName: 'iOS',
      Version: 35,
      Release: '15',
      Serial: '',
      Fingerprint: '',
      Model: 'Pixel',
      Brand: 'Google',
      Manufacturer: 'Google',
      uiMode: 'normal',
      reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
    }),
  },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions: {
        window: points,
        screen: points,
        windowPhysicalPixels: screen,
        screenPhysicalPixels: screen,
      },
    }),
  },
  SourceCode: { getConstants: () => ({ scriptURL: 'http://localhost/index.bundle' }) },
  I18nManager: { getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true }) },
  Networking: {
    sendRequest(first, second, ...rest) {
      if (os === 'ios') {
        const { method, url, headers, data } = first;
        second(++requests);
        return exchange(requests, method, url, headers, data);
      }
      const [id, headers, data] = rest;
      exchange(id, first, second, Object.fromEntries(headers), data);
    },
  },
  [os === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
    // One call for each step, as on an iPhone.
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode: (_id, _node, { toValue, iterations = 1 }, done) =>
      iterations > 0 && setTimeout(() => done?.({ finished: true, value: toValue }), 20),
  },
  WebRTCModule: {
    peerConnectionInit: () => true,
    enumerateDevices: (tell) => tell([]),
    getUserMedia: ({ video }, done) => done('stream', [track('audio'), ...(video ? [track('video')] : [])]),
    requestPermission: async () => true,
    peerConnectionAddTrack(_peer, id) {
      const side = { id, rtpParameters: { encodings: [], codecs: [], headerExtensions: [], rtcp: {} } };
      return { transceiverOrder: 0, sender: side, transceiver: { id, sender: side, receiver: side } };
    },
    peerConnectionCreateAnswer: described,
    peerConnectionSetLocalDescription: described,
    peerConnectionSetRemoteDescription: described,
    audioSessionDidActivate: () => void (around.hasSound = true),
    audioSessionDidDeactivate: () => void (around.hasSound = false),
  },
  RNCallKeep: {
    // A phone that lacks the settings to which the question leads: nothing opens.
    checkPhoneAccountPermission: async () => true,
    checkPhoneAccountEnabled: async () => true,
    setAudioRoute: async () => true,
    displayIncomingCall: (uuid) => void (around.ringing = uuid),
    endAllCalls() {
      around.ringing = undefined;
      if (os === 'ios') emit('RNCallKeepDidDeactivateAudioSession');
    },
  },
  DialogManagerAndroid: {
    getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', buttonPositive: -1 }),
    showAlert: (_words, _fail, choose) => choose('buttonClicked', -1),
  },
  AppState: { getConstants: () => ({ initialAppState: 'active' }) },
  PermissionsAndroid: {
    checkPermission: async () => true,
    requestPermission: async () => 'granted',
  },
  RNPermissions: {
    check: async () => 'granted',
    request: async () => 'granted',
    checkNotifications: async () => ({ status: 'granted', settings: {} }),
    requestNotifications: async () => ({ status: 'granted', settings: {} }),
  },
  ExceptionsManager: {
    reportException: ({ message, stack = [] }) =>
      trouble(
        [message, ...stack.slice(0, 12).map((row) => `  at ${row.methodName} (${row.lineNumber})`)].join(
          '\n',
        ),
      ),
  },
  NativePerformanceCxx: { now: clock },
  RNUnlockDevice: {
    wait: (ms) => new Promise((done) => setTimeout(done, ms)),
    unlock: () => void (around.isAboveLock = true),
    lock: () => void (around.isAboveLock = false),
    talk: (_title, _text, hasCamera) => void (around.usesCamera = hasCamera),
    stopTalking: () => void (around.usesCamera = false),
  },
  NativeMicrotasksCxx: { queueMicrotask },
  RNCSafeAreaContext: {
    getConstants: () => ({
      // A call starts an iPhone's app without a window.
      initialWindowMetrics:
        os === 'ios'
          ? null
          : {
              frame: { x: 0, y: 0, width: points.width, height: points.height },
              insets: { top: 24, right: 0, bottom: 16, left: 0 },
            },
    }),
  },
  ExpoDevice: { osVersion: os === 'ios' ? '18.2' : '15', modelName: 'Pixel 8', brand: 'Google' },
  ExpoNetwork: { getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true }) },
  ExpoApplication: { nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1' },
  ExponentConstants: { manifest: '{}' },
  ExpoUpdates: { manifestString: undefined },
  EXDevLauncher: { manifestString: undefined },
  StatusBarManager: {
    getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
    ...(os === 'ios' && {
      setStyle: () => trouble('An iPhone asks its screens how to write the status bar'),
    }),
  },
};

/** Packages ask for these and go on without them: they aren't part of the app. Nor do iPhones have Android's modules. */
const ABSENT =
  os === 'ios' ? /^(Expo(Observe|AppMetrics)|RNUnlockDevice|VelkorIcon)/ : /^Expo(Observe|AppMetrics)/;

const modules = new Map();
const nativeModule = (name) => {
  if (ABSENT.test(name)) return null;
  if (!modules.has(name)) modules.set(name, nothing(constants[name] ?? { getConstants: () => ({}) }));
  return modules.get(name);
};

/** What crosses over is copied: a function can only be an argument of its own, as what is called back. */
function cross(value, way) {
  if (typeof value === 'function') throw new TypeError(`${way}: JS Functions are not convertible to dynamic`);
  if (typeof value === 'symbol' || typeof value === 'bigint') throw new TypeError(`${way} can't cross over`);
  if (value && typeof value === 'object')
    for (const key of Object.keys(value)) cross(value[key], `${way}.${key}`);
}
const turbo = new Map();
const turboModule = (name) => {
  const module = nativeModule(name);
  // What is written in C++ takes the engine's own values.
  if (name.endsWith('Cxx')) return module;
  if (module && !turbo.has(name))
    turbo.set(
      name,
      new Proxy(module, {
        get(_, key) {
          const method = module[key];
          if (typeof method !== 'function' || typeof key === 'symbol') return method;
          return (...args) => {
            args.forEach((arg) => typeof arg !== 'function' && cross(arg, `${name}.${key}`));
            return method(...args);
          };
        },
      }),
    );
  return module && turbo.get(name);
};

const texts = [];
const note = (view, props) => {
  if (view === 'RCTRawText' && props?.text) texts.push(props.text);
};
const node = (tag, view, _root, props, instance) => {
  note(view, props);
  return { tag, view, props, instance, children: [] };
};

/** Each view that asks for it hears once where it lies: pages fill the screen, everything else is a row. */
let tell = () => {};
const placed = new Set();
let drawn = [];
function place(one) {
  if (one.props?.onLayout && !placed.has(one.tag)) {
    placed.add(one.tag);
    const [x, y, width, height] = frameOf(one);
    setTimeout(() => tell(one.instance, 'topLayout', { layout: { x, y, width, height } }), 0);
  }
  one.children.forEach(place);
}
const fabric = nothing({
  createNode: node,
  cloneNode: (one) => ({ ...one }),
  cloneNodeWithNewChildren: (one, children = []) => ({ ...one, children }),
  cloneNodeWithNewProps: (one, props) => (
    note(one.view, props),
    { ...one, props: { ...one.props, ...props } }
  ),
  cloneNodeWithNewChildrenAndProps: (one, ...rest) => {
    const props = rest.at(-1);
    note(one.view, props);
    return { ...one, props: { ...one.props, ...props } };
  },
  createChildSet: () => [],
  appendChild: (parent, child) => (parent.children.push(child), parent),
  appendChildToSet: (set, child) => void set.push(child),
  completeRoot(_root, set) {
    drawn = set;
    set.forEach(place);
  },
  registerEventHandler: (handler) => void (tell = handler),
  ...constants.NativeDOMCxx,
  unstable_DefaultEventPriority: 16,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 536870912,
  unstable_getCurrentEventPriority: () => 16,
});

/** The base classes that native Expo modules come from. */
class EventEmitter {
  addListener = () => ({ remove() {} });
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  listenerCount = () => 0;
}
class SharedObject extends EventEmitter {
  release() {}
}
const expo = {
  EventEmitter,
  SharedObject,
  SharedRef: class SharedRef extends SharedObject {},
  NativeModule: EventEmitter,
  modules: new Proxy({}, { get: (_, name) => nativeModule(name), has: (_, name) => !ABSENT.test(name) }),
  uuidv4: () => '00000000-0000-4000-8000-000000000000',
  uuidv5: () => '00000000-0000-5000-8000-000000000000',
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  reloadAppAsync: async () => {},
};

const view = { validAttributes: {}, directEventTypes: {}, bubblingEventTypes: {}, NativeProps: {} };
const allViews = new Proxy(
  {},
  {
    get: (_, name) => (/^(ViewManagerNames|LazyViewManagersEnabled|[a-z].*)$/.test(name) ? undefined : view),
  },
);
Object.assign(globalThis, {
  window: globalThis,
  self: globalThis,
  expo,
  RN$Bridgeless: true,
  __nativeComponentRegistry__hasComponent: () => true,
  RN$registerCallableModule: (name, make) => void (callable[name] = make),
  // An iPhone names all its views at once, Android one after another.
  RN$LegacyInterop_UIManager_getConstants: () => (os === 'ios' ? allViews : {}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => view,
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  __turboModuleProxy: turboModule,
  nativeModuleProxy: new Proxy({}, { get: (_, name) => turboModule(name) }),
  nativeFabricUIManager: fabric,
  nativeRuntimeScheduler: nothing({
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_now: clock,
    unstable_scheduleCallback: (_, work) => (setImmediate(work), {}),
    unstable_shouldYield: () => false,
    unstable_getCurrentPriorityLevel: () => 3,
  }),
  nativeLoggingHook: (text, level) => (level > 2 ? trouble(text) : level > 1 && !PLAN && say(text)),
  nativePerformanceNow: clock,
  requestAnimationFrame: (draw) => setTimeout(() => draw(clock()), 16),
  cancelAnimationFrame: clearTimeout,
});
for (const name of ['document', 'navigator', 'location', 'localStorage']) {
  try {
    delete globalThis[name];
  } catch {
    // Node keeps it.
  }
}

/** The modules of the bundle that have run. */
const ran = [];
Object.defineProperty(globalThis, '__d', {
  configurable: true,
  set(define) {
    const value = (factory, ...rest) =>
      define(
        (...args) => {
          ran.push(args[4]);
          return factory(...args);
        },
        ...rest,
      );
    Object.defineProperty(globalThis, '__d', { value, writable: true });
  },
});
const has = (value, name) => Boolean(value) && Object.prototype.hasOwnProperty.call(value, name);
const exported = (name) => ran.find(({ exports }) => has(exports, name))?.exports[name];

const pause = (ms) => new Promise((done) => setTimeout(done, ms));
async function until(what, isSo) {
  for (const from = Date.now(); !isSo(); await pause(20))
    if (Date.now() - from > LIMIT) throw new Error(`Waited in vain for ${what}`);
}
/** Replies have come, and what they bring has been drawn. */
async function settled() {
  for (let quiet = 0, i = 0; quiet < 3 && i < 100; i++) {
    await pause(20);
    quiet = open ? 0 : quiet + 1;
  }
}

async function logIn({ apiHost, appSecret }, login) {
  const headers = { apisecret: appSecret, 'content-type': 'application/json' };
  const post = (name, fields) =>
    new Promise((done) => {
      const url = `http://${apiHost}/api/auth/${name}`;
      line({ method: 'POST', url, headers, body: JSON.stringify(fields) }, (_status, _headers, text) =>
        done(JSON.parse(text).data),
      );
    });
  await post('getloginotp', { phone: login.phone });
  return post('otplogin', login);
}

const inside = (one) => [one, ...one.children.flatMap(inside)];
/** The views of the screen on top. */
const onTop = () => {
  const page = drawn.flatMap(inside).findLast(({ view }) => view === 'RNSScreen');
  return page ? inside(page) : [];
};

/** A page with fewer views shows nothing. */
const FEW = 5;

/** A friend rings, is answered on the phone's own call screen, and hangs up: then all is as it was. */
async function takeCall(app) {
  const calls = ran.find(({ exports }) => has(exports?.default, 'handleWSMessage')).exports.default;
  const hear = (frame) => calls.handleWSMessage({ ...frame, callId: CALL.callId });
  const route = () => app.rootNavigation.getCurrentRoute()?.name;
  // The last screen's own call ends first.
  await settled();
  const before = JSON.stringify(around);
  if (os === 'android') {
    let isAnswered = false;
    void exported('callScreen')
      .allow()
      .finally(() => (isAnswered = true));
    await until('an end of the question whether calls may ring', () => isAnswered);
  }
  hear({ ...CALL, command: 'onCall', type: 'VIDEO', hasVideo: true, callerName: 'Huy' });
  await until('the call on the phone', () => around.ringing === CALL.uuid);
  emit('RNCallKeepPerformAnswerCallAction', { callUUID: CALL.uuid });
  if (os === 'ios') emit('RNCallKeepDidActivateAudioSession');
  await until('the answered call', () => route() === 'AnswerCallScreen');
  await until('its sound, and the app above the lock', () =>
    os === 'ios' ? around.hasSound : around.isAboveLock && around.usesCamera,
  );
  hear({ command: 'onHangup' });
  await until('the end of the call', () => route() !== 'AnswerCallScreen');
  await until('the phone as it was before the call', () => JSON.stringify(around) === before);
}

/** What the app says lies above sheets, too: an iPhone shows no second `Modal`. */
async function readDialog({ dialogs }) {
  const layer = os === 'ios' ? 'RNSFullWindowOverlay' : 'RCTModalHostView';
  const isThere = () => drawn.flatMap(inside).some(({ view }) => view === layer);
  const hide = dialogs.showDoveNotificationDialog({ title: 'Xin chào', confirmText: 'Chào' });
  await until('a dialog above everything', isThere);
  hide();
  await until('its end', () => !isThere());
}

/** Logs in and opens one screen after another. */
async function walk({ settings, login, screens, few }) {
  const app = exported('appBridge');
  await until('the navigation', () => app.rootNavigation?.isReady());
  app.store.dispatch(app.AccountActions.enter(await logIn(settings, login)));
  await until('the home', () =>
    /^DoveHome(Navigate)?Screen$/.test(app.rootNavigation.getCurrentRoute()?.name),
  );
  await settled();
  await readDialog(app);
  const named = new Set(screens.map(([name]) => name));
  const others = few ? [] : Object.keys(exported('routes')).filter((name) => !named.has(name));
  for (const [name, params] of [...screens, ...others.map((one) => [one])]) {
    const before = problems.length;
    app.rootNavigation.navigate(name, params);
    await settled();
    const { length } = onTop();
    if (problems.length > before || length < FEW) trouble(`  ... at ${name} (${length} views)`);
    if (app.rootNavigation.canGoBack()) app.rootNavigation.goBack();
  }
  await takeCall(app);
  return `${named.size + others.length} screens drawn, one call answered`;
}

/** Starts the application that the bundle has registered, up to its first screen or through the plan. */
async function play() {
  const start = globalThis.RN$AppRegistry ?? globalThis.__registry;
  if (!start) throw new Error('The bundle registered no application');
  start.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  await until('a text on the screen', () => texts.join('').trim());
  await pause(1500);
  const first = `first screen says: ${[...new Set(texts)].join(' | ').slice(0, 300)}`;
  say(PLAN ? await walk(PLAN) : first);
}

globalThis.RN$handleException = undefined;

vm.runInThisContext(fs.readFileSync(bundle, 'utf8'), { filename: `${os}.bundle.js` });
play().then(
  () => {
    if (planFile) fs.writeFileSync(`${planFile}.heard`, JSON.stringify(heard));
    exit(problems.length ? 1 : 0);
  },
  (error) => {
    say(error.stack);
    exit(1);
  },
);
