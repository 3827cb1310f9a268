import { DoveApi } from '@/services/api/DoveApi';
import { afterChanges } from '@/services/http/afterChanges';
import { isSuccess } from '@/services/http/isSuccess';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import type { AppDispatch } from '../RootState';
import { mascot } from './profile';
import type { ClanEvent, ClanEventVote } from './socialRecords';

type Id = string | number;

interface Priority {
  /** Goes ahead of the limit of requests under way. */
  priority?: boolean;
}
/** What was asked before a pet got a name, or was woken, would put it back to sleep. */
const pets = afterChanges();
export const thunkGetAllPets = createAppAsyncThunk('dove/thunkGetAllPets', (how: Priority | undefined) =>
  DoveApi.allPets(how?.priority),
);
export const thunkGetMyPets = createAppAsyncThunk('dove/thunkGetMyPets', (how: Priority | undefined) =>
  pets.reading(() => DoveApi.myPets(how?.priority)),
);
export const thunkGetPetDetail = createAppAsyncThunk('dove/thunkGetPetDetail', (petUserId: Id) =>
  pets.reading(() => DoveApi.detailPet(petUserId)),
);
/** `params`: a new name, or the pet of the catalogue that the friends want to raise. */
export const thunkUpdatePet = createAppAsyncThunk(
  'dove/thunkUpdatePet',
  ({ petUserId, params }: { petUserId: Id; params: { name?: string; petId?: Id } }) =>
    pets.changing(DoveApi.updatePet(petUserId, params)),
);
export const thunkMyPetTickets = createAppAsyncThunk('dove/thunkMyPetTickets', () =>
  pets.reading(DoveApi.myPetTicket),
);
export const thunkResurrectPet = createAppAsyncThunk('dove/thunkResurrectPet', (petUserId: Id) =>
  pets.changing(DoveApi.resurrectPet(petUserId)),
);
export const thunkShowPet = createAppAsyncThunk('dove/thunkShowPet', (petUserId: Id) =>
  mascot.changing(DoveApi.showPet(petUserId)),
);
/** Whether two users may raise a pet together; a "no" brings the words for it. */
export const thunkCheckGetPetRef = createAppAsyncThunk(
  'dove/CheckGetPet',
  (pair: { userId1: Id; userId2: Id }) => DoveApi.checkGetPet(pair),
);

/** An event as it was before an answer or a change would undo what the user has just done. */
const meetings = afterChanges();

/** This and the detail of an event fail with the server's reply: what it no longer knows is gone. */
export const thunkGetPartnerPet = createAppAsyncThunk(
  'dove/thunkGetPartnerPet',
  async (userId: Id, { rejectWithValue }) => {
    const reply = await pets.reading(() => DoveApi.partnerPet(userId));
    return isSuccess(reply) ? reply : rejectWithValue(reply);
  },
);
export const thunkGetClanEventDetail = createAppAsyncThunk(
  'dove/thunkGetClanEventDetail',
  async (clanEventId: Id, { rejectWithValue }) => {
    const reply = await meetings.reading(() => DoveApi.getClanEventDetail(clanEventId));
    return isSuccess(reply) ? reply : rejectWithValue(reply);
  },
);
/** For who looks at an event and has just answered it: what can't be had now isn't gone. */
export const thunkRefreshClanEvent = createAppAsyncThunk('dove/thunkRefreshClanEvent', (clanEventId: Id) =>
  meetings.reading(() => DoveApi.getClanEventDetail(clanEventId)),
);

/** An event as its form sends it. */
export interface ClanEventInput extends Partial<Omit<ClanEvent, 'clanEventId' | 'attendeesDetail'>> {
  /** Profile ids of the invited friends. */
  attendees?: Id[];
}
/** Events whose host has been asked for since the list last came. */
const askedFor = new Set<string>();
export const thunkGetAllClanEvents = createAppAsyncThunk('dove/thunkGetAllClanEvents', async () => {
  const reply = await meetings.reading(DoveApi.getAllClanEvents);
  askedFor.clear();
  return reply;
});
/** Lists leave out who hosts an event. The detail tells it, and is asked once for each event of a list. */
export const completeClanEvent =
  ({ clanEventId }: ClanEvent) =>
  async (dispatch: AppDispatch) => {
    const id = String(clanEventId);
    if (askedFor.has(id)) return;
    askedFor.add(id);
    await dispatch(thunkGetClanEventDetail(clanEventId));
  };
export const thunkGetMyClanEvents = createAppAsyncThunk('dove/thunkGetMyClanEvents', () =>
  meetings.reading(DoveApi.getMyClanEvents),
);
export const thunkCreateClanEvent = createAppAsyncThunk(
  'dove/thunkCreateClanEvent',
  (event: ClanEventInput) => meetings.changing(DoveApi.createClanEvent({ ...event })),
);
export const thunkUpdateClanEvent = createAppAsyncThunk(
  'dove/thunkUpdateClanEvent',
  ({ clanEventId, data }: { clanEventId: Id; data: ClanEventInput }) =>
    meetings.changing(DoveApi.updateClanEvent(clanEventId, { ...data })),
);
export const thunkVoteClanEvent = createAppAsyncThunk(
  'dove/thunkVoteClanEvent',
  ({ clanEventId, data }: { clanEventId: Id; data: { vote: Exclude<ClanEventVote, 'NOT_VOTE'> } }) =>
    meetings.changing(DoveApi.voteClanEvent(clanEventId, data)),
);

/** A profile that was asked for before a change no longer counts. */
const referral = afterChanges();
export const thunkGetS2SProfile = createAppAsyncThunk('dove/thunkGetS2SProfile', () =>
  referral.reading(DoveApi.s2sProfile),
);
export const thunkGetS2SRewards = createAppAsyncThunk('dove/thunkGetS2SRewards', () =>
  DoveApi.getS2SReward(),
);
/** The user's own code for friends. */
export const thunkUpdateS2SRef = createAppAsyncThunk('dove/thunkUpdateS2SRef', (code: { ref: string }) =>
  referral.changing(DoveApi.s2sUpdateRef(code)),
);
/** The code of the friend who brought the user here. */
export const thunkUpdateS2SDownloadRef = createAppAsyncThunk(
  'dove/thunkUpdateS2SDownloadRef',
  (code: { ref: string }) => referral.changing(DoveApi.s2sUpdateDownloadRef(code)),
);
