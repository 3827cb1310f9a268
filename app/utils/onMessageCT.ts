import { analytics } from '@/platform/analytics';
import type { EventProperties } from '@/platform/analytics/types';
import { reported } from './recordCTEvent';

/** What a web page posts to have it reported by the app. */
interface BridgeMessage {
  Type?: string;
  EventName?: string;
  Payload?: EventProperties;
  chargedetails?: EventProperties;
  items?: EventProperties[];
  key?: string;
  value?: string;
  values?: string[];
}

const actions: Record<string, (message: BridgeMessage) => void> = {
  event: ({ EventName = '', Payload }) => analytics.record(EventName, Payload),
  onuserlogin: ({ Payload = {} }) => analytics.userLogin(Payload),
  profileset: ({ Payload = {} }) => analytics.setProfile(Payload),
  chargedevent: ({ chargedetails = {}, items = [] }) => analytics.recordCharge(chargedetails, items),
  profileSetMultiValuesForKey: ({ key = '', values = [] }) => analytics.setMultiValues(key, values),
  profileRemoveMultiValueForKey: ({ key = '', value = '' }) => analytics.removeMultiValue(key, value),
  profileAddMultiValueForKey: ({ key = '', value = '' }) => analytics.addMultiValue(key, value),
};

/** Reports what a page in one of the app's web views asks for; any other message is left to the screen. */
export const onMessageCT = (text: string) =>
  reported(() => {
    const message = JSON.parse(text) as BridgeMessage;
    const { Type = '' } = message;
    if (Object.hasOwn(actions, Type)) actions[Type](message);
  }, 'OnMessageCT_Error');
