import { AppState } from 'react-native';
import { appBridge } from '@/services/appBridge';
import { sameId } from '@/utils/sameId';
import { partnerIdOf, type Viewed } from './conversations';

const routeInView = () => appBridge.rootNavigation?.getCurrentRoute();

/** The conversation on the screen, also while the app is behind others. */
export function shownConversation(): Viewed | undefined {
  const route = routeInView();
  if (route?.name !== 'DoveThreadDetailScreen') return undefined;
  const { threadId, groupId, partnerId } = (route.params ?? {}) as Viewed;
  const state = appBridge.store?.getState();
  // Begun on this phone: the server may name it at any moment.
  const begun = state?.chat.threads.find((one) => one.isTemp && sameId(one.threadId, threadId));
  if (begun) return { threadId, partnerId: partnerIdOf(begun, state?.account.userInfo.userId) };
  return threadId || groupId ? { threadId, groupId } : { partnerId };
}

/** The conversation that the user is looking at, if any: what arrives there is read. */
export const viewedConversation = () =>
  AppState.currentState === 'active' ? shownConversation() : undefined;

/** Nobody looks at conversations now: neither at one of them nor at their list. */
export const isChatOutOfView = () =>
  AppState.currentState !== 'active' ||
  !['DoveThreadDetailScreen', 'DoveChatHomeScreen'].includes(routeInView()?.name ?? '');

export const isViewingAssistant = () => routeInView()?.name === 'DoveChatGPTDetailScreen';
