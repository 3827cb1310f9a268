import { storage } from '@/platform/storage';
import type { RootState } from '@/store/RootState';
import { secretFields } from './sessionSecrets';

type Filter = { without: readonly string[] } | { only: readonly string[] };
const whole: Filter = { without: [] };

const slices = {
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

export const persistConfig = {
  /** The entry of the key-value store that holds the state. */
  key: 'root',
  storage,
  /** What of each slice is stored. A slice that isn't named starts afresh at every launch. */
  slices,
};

export const storedSlices = Object.keys(slices) as (keyof typeof slices)[];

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
