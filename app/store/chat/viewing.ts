import { appBridge } from '@/services/appBridge';
import type { Viewed } from './conversations';

const routeInView = () => appBridge.rootNavigation?.getCurrentRoute();

/** The conversation on the screen; undefined while the user looks at something else. */
export function viewedConversation(): Viewed | undefined {
  const route = routeInView();
  return route?.name === 'DoveThreadDetailScreen' ? ((route.params ?? {}) as Viewed) : undefined;
}

export const isViewingAssistant = () => routeInView()?.name === 'DoveChatGPTDetailScreen';
