import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import { isValidNumber } from '@/utils/isValidNumber';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import type { DoveState } from '../DoveSlice';
import type * as operations from '../socialOperations';
import type { ClanEvent } from '../socialRecords';
import { isRefusal } from './isRefusal';

type Id = string | number;

export interface MeetingsState {
  clanEvents?: ClanEvent[];
  myClanEvents?: ClanEvent[];
}

/** Times come as texts or as milliseconds. */
const momentOf = ({ startTime }: ClanEvent) =>
  isValidNumber(startTime) ? Number(startTime) : (readDate(startTime)?.valueOf() ?? 0);
const inOrder = (events: ClanEvent[]) => events.sort((a, b) => momentOf(a) - momentOf(b));

const eventLists = ['clanEvents', 'myClanEvents'] as const;

/** The lists leave out who hosts an event: the face that its detail has told stays until it is told anew. */
const withHosts = (data: unknown, before: ClanEvent[] | undefined) =>
  rowsOf<ClanEvent>(data, 'clanEventId').map((event) => {
    const hostDetail = before?.find((one) => sameId(one.clanEventId, event.clanEventId))?.hostDetail;
    return hostDetail && !event.hostDetail ? { ...event, hostDetail } : event;
  });

function mergeEvent(state: DoveState, clanEventId: Id, data: ClanEvent | undefined) {
  for (const list of eventLists) {
    const held = state[list]?.find((event) => sameId(event.clanEventId, clanEventId));
    if (held && data) Object.assign(held, data);
  }
}

const start: MeetingsState = {};

/** Meetings that friends invite each other to. */
export const meetings = {
  state: start,
  lifetimes: {
    clanEvents: 'untilLogout, served list',
    myClanEvents: 'untilLogout, served list',
  } satisfies Lifetimes<MeetingsState>,
  replies(builder: ActionReducerMapBuilder<DoveState>) {
    const on = replies(builder);

    on<typeof operations.thunkGetAllClanEvents>('dove/thunkGetAllClanEvents', (state, { data }) => {
      state.clanEvents = withHosts(data, state.clanEvents);
    });
    on<typeof operations.thunkGetMyClanEvents>('dove/thunkGetMyClanEvents', (state, { data }) => {
      state.myClanEvents = withHosts(data, state.myClanEvents);
    });
    on<typeof operations.thunkCreateClanEvent>('dove/thunkCreateClanEvent', (state, { data }) => {
      if (data) for (const list of eventLists) state[list] = inOrder([...(state[list] ?? []), data]);
    });
    on<typeof operations.thunkUpdateClanEvent>(
      'dove/thunkUpdateClanEvent',
      (state, { data }, { clanEventId }) => mergeEvent(state, clanEventId, data),
    );
    on<typeof operations.thunkGetClanEventDetail>(
      'dove/thunkGetClanEventDetail',
      (state, { data }, clanEventId) => mergeEvent(state, clanEventId, data),
      {
        failed: (state, reply, clanEventId) => {
          if (!isRefusal(reply)) return;
          for (const list of eventLists) {
            state[list] = state[list]?.filter((event) => !sameId(event.clanEventId, clanEventId));
          }
        },
      },
    );
    on<typeof operations.thunkRefreshClanEvent>(
      'dove/thunkRefreshClanEvent',
      (state, { data }, clanEventId) => mergeEvent(state, clanEventId, data),
    );
    on<typeof operations.thunkVoteClanEvent>(
      'dove/thunkVoteClanEvent',
      ({ clanEvents }, { data }, { clanEventId }) => {
        const event = clanEvents?.find((one) => sameId(one.clanEventId, clanEventId));
        if (!event || !data) return;
        const guest = event.attendeesDetail?.find(({ userId }) => sameId(userId, data.userId));
        if (guest) guest.status = data.status;
        // Whoever wasn't asked by name is a guest from their first answer on.
        else if (data.userId) (event.attendeesDetail ??= []).push({ ...data });
      },
    );
  },
};
