/** Plays a phone for one exported bundle: node phone.cjs android|ios BUNDLE. Prints the first screen's texts. */
const fs = require('node:fs');
const vm = require('node:vm');

const [, , os, bundle] = process.argv;
// The toolkit replaces the console and parts of `process`.
const { exit } = process;
const { queueMicrotask, setImmediate, setInterval, setTimeout, clearInterval } = globalThis;
const say = (text) => fs.writeSync(1, `${text}\n`);
const LIMIT = 20000;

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
      return key.endsWith('Async') ? async () => undefined : () => undefined;
    },
    has: () => true,
  });

const screen = { width: 1080, height: 2340, scale: 3, fontScale: 1 };
const points = { width: 360, height: 780, scale: 3, fontScale: 1 };
const constants = {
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
  ExceptionsManager: {
    reportException: ({ message, stack = [] }) =>
      say(
        [message, ...stack.slice(0, 12).map((row) => `  at ${row.methodName} (${row.lineNumber})`)].join(
          '\n',
        ),
      ),
  },
  NativeMicrotasksCxx: { queueMicrotask },
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: {
        frame: { x: 0, y: 0, width: points.width, height: points.height },
        insets: { top: 24, right: 0, bottom: 16, left: 0 },
      },
    }),
  },
  ExponentConstants: { manifest: '{}' },
  ExpoUpdates: { manifestString: undefined },
  EXDevLauncher: { manifestString: undefined },
  StatusBarManager: { getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }) },
};

/** Packages ask for these and go on without them: they aren't part of the app. */
const ABSENT = /^Expo(Observe|AppMetrics)/;

const modules = new Map();
const nativeModule = (name) => {
  if (ABSENT.test(name)) return null;
  if (!modules.has(name)) modules.set(name, nothing(constants[name] ?? { getConstants: () => ({}) }));
  return modules.get(name);
};

const texts = [];
const note = (view, props) => {
  if (view === 'RCTRawText' && props?.text) texts.push(props.text);
};
const node = (tag, view, _root, props) => {
  note(view, props);
  return { tag, view, props, children: [] };
};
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
  completeRoot: () => {},
  registerEventHandler: () => {},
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
Object.assign(globalThis, {
  window: globalThis,
  self: globalThis,
  expo,
  RN$Bridgeless: true,
  __nativeComponentRegistry__hasComponent: () => true,
  RN$registerCallableModule: () => {},
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => view,
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  __turboModuleProxy: nativeModule,
  nativeModuleProxy: new Proxy({}, { get: (_, name) => nativeModule(name) }),
  nativeFabricUIManager: fabric,
  nativeRuntimeScheduler: nothing({
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_now: () => performance.now(),
    unstable_scheduleCallback: (_, work) => (setImmediate(work), {}),
    unstable_shouldYield: () => false,
    unstable_getCurrentPriorityLevel: () => 3,
  }),
  nativeLoggingHook: (text, level) => level > 1 && say(text),
  nativePerformanceNow: () => performance.now(),
  requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
});
for (const name of ['document', 'navigator', 'location', 'localStorage']) {
  try {
    delete globalThis[name];
  } catch {
    // Node keeps it.
  }
}

process.on('uncaughtException', (error) => {
  say(error?.stack ?? String(error));
  exit(1);
});
globalThis.RN$handleException = undefined;

vm.runInThisContext(fs.readFileSync(bundle, 'utf8'), { filename: `${os}.bundle.js` });
const start = globalThis.RN$AppRegistry ?? globalThis.__registry;
if (!start) throw new Error('The bundle registered no application');
start.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });

const from = Date.now();
const wait = setInterval(() => {
  const text = texts.join(' ').trim();
  if (!text && Date.now() - from < LIMIT) return;
  clearInterval(wait);
  setTimeout(() => {
    say(
      texts.length
        ? `first screen says: ${[...new Set(texts)].join(' | ').slice(0, 300)}`
        : 'no text on screen',
    );
    exit(texts.length ? 0 : 1);
  }, 1500);
}, 50);
