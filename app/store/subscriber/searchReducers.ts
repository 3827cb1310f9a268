import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import { replies } from '@/store/replies';
import type { NumberSearch, thunkGetFeatureSubscriber, thunkGetSubscriber } from './operations';
import type { SubscriberNumber, SubscriberState } from './SubscriberSlice';

const FIRST = 1;

interface Page {
  items?: SubscriberNumber[];
  total?: number;
  pageNumber?: number;
}

/** The first page starts the list anew. A page that is held already, or that nobody asked for, adds nothing. */
function takePage(state: SubscriberState, page: Page, asked: number) {
  const number = Number(page.pageNumber ?? asked);
  const before = state.pageNumber;
  state.total = Number(page.total) || 0;
  if (number !== asked) state.pageNumber = number;
  else if (asked === FIRST || number > before) {
    const items = rowsOf<SubscriberNumber>(page.items, 'msisdn');
    const held = new Set(asked === FIRST ? [] : state.searchedSubscriber.map(({ msisdn }) => msisdn));
    const added = items.filter(({ msisdn }) => !held.has(msisdn));
    state.searchedSubscriber = asked === FIRST ? added : [...state.searchedSubscriber, ...added];
    if (asked === FIRST) state.listFeatureSubscriber = items;
    state.pageNumber = number;
  }
  const chosen = state.cart.map(({ sim }) => sim.msisdn);
  state.searchedSubscriber = state.searchedSubscriber.filter(({ msisdn }) => !chosen.includes(msisdn));
}

/** A search that found nothing. A further page that fails leaves the list: it can be asked for again. */
function findNothing(state: SubscriberState, { page }: NumberSearch) {
  if (page === FIRST) Object.assign(state, { pageNumber: FIRST, total: 0, searchedSubscriber: [] });
}

export function searchReducers(builder: ActionReducerMapBuilder<SubscriberState>) {
  const on = replies(builder);

  on<typeof thunkGetSubscriber>(
    'subscriber/get-subscriber',
    (state, { data }, asked) => {
      if (data && Array.isArray(data.items)) takePage(state, data, asked.page);
      else findNothing(state, asked);
    },
    {
      loading: (state) => state,
      newest: 'searchRequest',
      before: (state, { query }) => {
        if (typeof query === 'string') state.query = query;
      },
      failed: (state, _, asked) => findNothing(state, asked),
      after: (state, { zodiac = null, nickname = null, birthyear = null, listHobbies = [] }) => {
        Object.assign(state, { zodiac, nickname, birthyear, listHobbies });
      },
    },
  );

  on<typeof thunkGetFeatureSubscriber>('subscriber/get-feature-subscriber', (state, { data }) => {
    if (Array.isArray(data?.items)) {
      state.listFeatureSubscriber = rowsOf<SubscriberNumber>(data.items, 'msisdn');
    }
  });
}
