import type { RootState } from './RootState';

type Filter = { without: readonly string[] } | { only: readonly string[] };
const whole: Filter = { without: [] };

/** What of each slice is stored. A slice that isn't named starts afresh at every launch. */
export const persistFilters: Partial<Record<keyof RootState, Filter>> = {
  app: { without: ['forceCodepushUpdate', 'firstLogin'] },
  account: whole,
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
};

type Fields = Record<string, unknown>;

const omit = (fields: Fields, path: string): Fields => {
  const [key, ...rest] = path.split('.');
  if (!(key in fields)) return fields;
  const { [key]: value, ...others } = fields;
  return rest.length ? { ...others, [key]: value && omit(value as Fields, rest.join('.')) } : others;
};

export function filterSlice(slice: object, filter: Filter): Fields {
  const fields = slice as Fields;
  if ('only' in filter) {
    return Object.fromEntries(filter.only.filter((key) => key in fields).map((key) => [key, fields[key]]));
  }
  return filter.without.reduce(omit, fields);
}

/** The part of the state that is stored. */
export const storedPart = (state: RootState) =>
  Object.fromEntries(
    Object.entries(persistFilters).map(([key, filter]) => [
      key,
      filterSlice(state[key as keyof RootState], filter),
    ]),
  );
