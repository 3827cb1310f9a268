import { AppState } from 'react-native';
import { appBridge } from '@/services/appBridge';
import type { Viewed } from './conversations';

const routeInView = () => appBridge.rootNavigation?.getCurrentRoute();

/** The conversation on the screen, also while the app is behind others. */
export function shownConversation(): Viewed | undefined {
  const route = routeInView();
  return route?.name === 'DoveThreadDetailScreen' ? ((route.params ?? {}) as Viewed) : undefined;
}

/** The conversation that the user is looking at, if any: what arrives there is read. */
export const viewedConversation = () =>
  AppState.currentState === 'active' ? shownConversation() : undefined;

export const isViewingAssistant = () => routeInView()?.name === 'DoveChatGPTDetailScreen';
