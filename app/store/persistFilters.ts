import type { RootState } from './RootState';
import { secretFields } from './sessionSecrets';

type Filter = { without: readonly string[] } | { only: readonly string[] };
const whole: Filter = { without: [] };

/** What of each slice is stored. A slice that isn't named starts afresh at every launch. */
export const persistFilters = {
  app: { without: ['forceCodepushUpdate', 'firstLogin'] },
  account: { without: secretFields },
  packageReducer: whole,
  subscriber: { only: ['shippingInfo', 'listFeatureSubscriber'] },
  serviceReducer: whole,
  activationSubscriber: {
    without: [
      'subscriberInfo',
      'callInfo',
      'email',
      'contactPhone',
      'check1',
      'check2',
      'check3',
      'check4',
      'check5',
      'check6',
    ],
  },
  notification: whole,
  topup: whole,
  lifestyle: whole,
  loyalty: { without: ['danhSachQua'] },
  chat: whole,
  miniApps: whole,
  qozStar: whole,
  popup: whole,
  dove: { without: ['pendingCompleteMission', 'tooltipTutorial.showingTooltip'] },
  pakoAI: { only: ['customer', 'conversation'] },
  community: { without: ['pendingCompleteMission'] },
  nct: { without: ['status', 'displayState'] },
} satisfies Partial<Record<keyof RootState, Filter>>;

export const storedSlices = Object.keys(persistFilters) as (keyof typeof persistFilters)[];

type Fields = Record<string, unknown>;

const omit = (fields: Fields, path: string): Fields => {
  const [key, ...rest] = path.split('.');
  if (!fields || !(key in fields)) return fields;
  const { [key]: value, ...others } = fields;
  return rest.length ? { ...others, [key]: omit(value as Fields, rest.join('.')) } : others;
};

export function filterSlice(slice: object, filter: Filter): Fields {
  const fields = slice as Fields;
  if ('only' in filter) {
    return Object.fromEntries(filter.only.filter((key) => key in fields).map((key) => [key, fields[key]]));
  }
  return filter.without.reduce(omit, fields);
}
