import { GlobalSettings } from '@/constants/GlobalSettings';
import { device } from '@/platform/device';
import { maskSecrets } from '@/services/http/maskSecrets';
import type { WebsocketState } from '@/store/calls/WebsocketSlice';
import type { RootState } from '@/store/RootState';
import { readConfig } from '@/store/app/readConfig';
import { rootNavigation } from '@/navigation/rootNavigation';
import { parsed } from '@/utils/parsed';

interface WebViewName {
  url?: string;
  name?: string;
}

/** How the configuration calls the pages that open inside the app: a list or a record as JSON text. */
function webViewNames(): WebViewName[] {
  const value = parsed(String(readConfig().WEBVIEW_NAMES));
  return value && typeof value === 'object' ? Object.values(value).filter(Boolean) : [];
}

const pageName = (url: unknown) => {
  const page = String(url ?? '')
    .split('#')[0]
    .split('?')[0];
  return webViewNames().find((one) => one.url === page)?.name;
};

const deviceFields = ({ app }: RootState) => {
  const { appVersion, buildNumber, model, os } = device;
  return {
    deviceModel: model,
    deviceUUID: app.deviceId,
    platform: os === 'ios' ? 'iOS' : 'Android',
    version: [appVersion, buildNumber, GlobalSettings.CodePushVersion].filter(Boolean).join('-'),
  };
};

/** What a screen was opened with may hold a login of a partner's page. */
const withoutSecrets = (params: object | undefined) => params && (JSON.parse(maskSecrets(params)) as object);

function nameOf({ screen, params }: { screen: string; params?: object }) {
  const given = (params ?? {}) as { link?: { appname?: string }; url?: string };
  if (screen === 'MiniApp') return { name: 'miniapp', screen: given.link?.appname };
  if (screen === 'DoveWebViewScreen') return { name: 'screen', screen: pageName(given.url) ?? screen };
  return { name: 'screen', screen };
}

type Slot = { screen: string; params?: object } & Record<string, unknown>;

const screenFrame = (state: RootState, slot: Slot) => ({
  ...slot,
  ...deviceFields(state),
  command: 'analyticEvent',
  ...nameOf(slot),
  params: withoutSecrets(slot.params),
  currentScreen: rootNavigation.isReady() ? rootNavigation.getCurrentRoute()?.name : undefined,
});

const SCREEN_SLOTS = ['screenTrackingToSend', 'callWaitingTimeToSend', 'callTimeToSend'] as const;

/** The frames for whatever has been measured since the state before. */
export function analyticFrames(state: RootState, before: WebsocketState): object[] {
  const { websocket } = state;
  const isNew = (key: keyof WebsocketState) => websocket[key] && websocket[key] !== before[key];
  const frames: object[] = SCREEN_SLOTS.filter(isNew).map((key) =>
    screenFrame(state, websocket[key] as Slot),
  );
  if (isNew('sessionTrackingToSend')) {
    const session = { ...websocket.sessionTrackingToSend, ...deviceFields(state) };
    frames.push({ ...session, command: 'analyticEvent', name: 'session' });
  }
  return frames;
}
