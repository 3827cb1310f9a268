import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { rowsOf } from '@/services/http/rowsOf';
import { replies } from '@/store/replies';
import { isValidNumber } from '@/utils/isValidNumber';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import type { DoveState } from './DoveSlice';
import type * as operations from './socialOperations';
import {
  noReferral,
  type ClanEvent,
  type PetCatalogueEntry,
  type S2SReward,
  type SharedPet,
} from './socialRecords';

type Id = string | number;

/** The service itself said no. A lost connection, or a login that has ended, says nothing about a record. */
const isRefusal = (reply: ApiResponse | undefined) =>
  reply?.status !== undefined && reply.status !== 'error' && reply.answered !== false;

/** Lays a reply over the pet it is about, or adds it. */
function mergePet(state: DoveState, petUserId: Id | undefined, data: SharedPet | undefined) {
  if (!data || petUserId === undefined) return undefined;
  const held = state.myPets?.find((pet) => sameId(pet.petUserId, petUserId));
  if (held) return Object.assign(held, data);
  (state.myPets ??= []).push(data);
  return data;
}

/** The same, for replies that tell whether the pet still lives. */
function takePet(state: DoveState, petUserId: Id | undefined, data: SharedPet | undefined) {
  if (mergePet(state, petUserId, data)?.state === 'OFF') {
    state.myPets = state.myPets?.filter(({ state: now }) => now !== 'OFF');
  }
}

/** Times come as texts or as milliseconds. */
const momentOf = ({ startTime }: ClanEvent) =>
  isValidNumber(startTime) ? Number(startTime) : (readDate(startTime)?.valueOf() ?? 0);
const inOrder = (events: ClanEvent[]) => events.sort((a, b) => momentOf(a) - momentOf(b));

const eventLists = ['clanEvents', 'myClanEvents'] as const;

function mergeEvent(state: DoveState, clanEventId: Id, data: ClanEvent | undefined) {
  for (const list of eventLists) {
    const held = state[list]?.find((event) => sameId(event.clanEventId, clanEventId));
    if (held && data) Object.assign(held, data);
  }
}

/** What the pets, meetings and referrals of friends change. */
export function socialReducers(builder: ActionReducerMapBuilder<DoveState>) {
  const on = replies(builder);

  on<typeof operations.thunkGetAllPets>('dove/thunkGetAllPets', (state, { data }) => {
    state.allPets = rowsOf<PetCatalogueEntry>(data, 'petId');
  });
  on<typeof operations.thunkGetMyPets>('dove/thunkGetMyPets', (state, { data }) => {
    state.myPets = rowsOf<SharedPet>(data, 'petUserId');
  });
  on<typeof operations.thunkGetPetDetail>('dove/thunkGetPetDetail', (state, { data }, petUserId) =>
    takePet(state, petUserId, data),
  );
  on<typeof operations.thunkUpdatePet>('dove/thunkUpdatePet', (state, { data }, { petUserId }) => {
    mergePet(state, petUserId, data);
  });
  on<typeof operations.thunkGetPartnerPet>(
    'dove/thunkGetPartnerPet',
    (state, { data }) => takePet(state, data?.petUserId, data),
    {
      failed: (state, reply, friend) => {
        if (!isRefusal(reply)) return;
        state.myPets = state.myPets?.filter(
          ({ userId1, userId2 }) => !sameId(userId1, friend) && !sameId(userId2, friend),
        );
      },
    },
  );
  on<typeof operations.thunkMyPetTickets>('dove/thunkMyPetTickets', (state, { data }) => {
    state.petTicket = Number(data) || 0;
  });
  on<typeof operations.thunkResurrectPet>('dove/thunkResurrectPet', (state, _, petUserId) => {
    const pet = state.myPets?.find((one) => sameId(one.petUserId, petUserId));
    if (pet) pet.state = 'NORMAL';
    if (state.petTicket) state.petTicket -= 1;
  });
  on<typeof operations.thunkShowPet>('dove/thunkShowPet', ({ pako }, _, petUserId) => {
    if (pako) pako.petUserId = petUserId;
  });

  on<typeof operations.thunkGetAllClanEvents>('dove/thunkGetAllClanEvents', (state, { data }) => {
    state.clanEvents = rowsOf<ClanEvent>(data, 'clanEventId');
  });
  on<typeof operations.thunkGetMyClanEvents>('dove/thunkGetMyClanEvents', (state, { data }) => {
    state.myClanEvents = rowsOf<ClanEvent>(data, 'clanEventId');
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
  on<typeof operations.thunkVoteClanEvent>(
    'dove/thunkVoteClanEvent',
    ({ clanEvents }, { data }, { clanEventId }) => {
      const event = clanEvents?.find((one) => sameId(one.clanEventId, clanEventId));
      const guest = event?.attendeesDetail?.find(({ userId }) => sameId(userId, data?.userId));
      if (guest && data) guest.status = data.status;
    },
  );

  on<typeof operations.thunkGetS2SProfile>('dove/thunkGetS2SProfile', (state, { data }) => {
    if (data) state.s2sProfile = data;
  });
  on<typeof operations.thunkGetS2SRewards>('dove/thunkGetS2SRewards', (state, { data }) => {
    state.s2sRewards = rowsOf<S2SReward>(data, 'type');
  });
  on<typeof operations.thunkUpdateS2SRef>('dove/thunkUpdateS2SRef', (state, { data }) => {
    if (data) state.s2sProfile = data;
  });
  on<typeof operations.thunkUpdateS2SDownloadRef>('dove/thunkUpdateS2SDownloadRef', (state, { data }) => {
    const { s2sDownloadRefId, referer } = data ?? {};
    // Without a profile so far, all but the code is known.
    state.s2sProfile = { ...noReferral(), ...state.s2sProfile, s2sDownloadRefId, referer };
  });
}
