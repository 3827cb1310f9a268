import dayjs from 'dayjs';
import { AccountActions } from '@/store/account/AccountSlice';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { store } from '../store';
import { thunkGetDoveUser } from './profile';
import * as friends from './socialOperations';

const standin = withStandin();
const dove = () => store.getState().dove;
const [ANH, HUY, LAN] = ['100201', '100202', '100301'];

beforeEach(async () => {
  standin().clearOrders();
  logIn(standin());
  await store.dispatch(friends.thunkGetMyPets());
  await store.dispatch(friends.thunkGetAllClanEvents());
  await store.dispatch(friends.thunkGetMyClanEvents());
});
afterEach(() => void store.dispatch(AccountActions.logout()));

const answer = (data: object) => ({ body: { status: 0, data } });
const refusal = { body: { status: 1, message: 'Không còn nữa' } };

describe('pets', () => {
  const ids = () => dove().myPets!.map(({ petUserId }) => petUserId);
  const first = () => dove().myPets![0];

  it('revives a pet with a ticket, whichever list it stands in', async () => {
    await store.dispatch(friends.thunkMyPetTickets());
    const tired = dove().myPets!.find(({ state }) => state === 'TIRED')!;
    const tickets = dove().petTicket;
    await store.dispatch(friends.thunkResurrectPet(String(tired.petUserId)));
    expect(dove().myPets!.find(({ petUserId }) => petUserId === tired.petUserId)?.state).toBe('NORMAL');
    standin().order('/pet/resurrect/999', answer({}));
    await store.dispatch(friends.thunkResurrectPet(999));
    expect(dove().petTicket).toBe(Number(tickets) - 2);
  });

  it('stays awake when an older answer comes late', async () => {
    Object.assign(standin().world, { pets: undefined, petTickets: undefined });
    await store.dispatch(friends.thunkGetMyPets());
    const tired = dove().myPets!.find(({ state }) => state === 'TIRED')!;
    const { petUserId } = tired;
    standin().order(`/pet/detail/${petUserId}`, { ...answer(tired), delay: 200 });
    standin().order('/pet/tickets', { body: { status: 0, data: 2 }, delay: 200 });
    const late = [
      store.dispatch(friends.thunkGetPetDetail(petUserId)),
      store.dispatch(friends.thunkMyPetTickets()),
    ];
    await store.dispatch(friends.thunkResurrectPet(petUserId));
    await Promise.all(late);
    expect(dove().myPets!.find((pet) => pet.petUserId === petUserId)?.state).toBe('NORMAL');
    expect(dove().petTicket).toBe(1);
  });

  it('takes what the server says of a pet, and lets go of those that are gone', async () => {
    const { petUserId } = first();
    await store.dispatch(friends.thunkUpdatePet({ petUserId, params: { name: 'Bơ' } }));
    expect(first()).toMatchObject({ name: 'Bơ', userId2: HUY });
    standin().order(`/pet/detail/${petUserId}`, answer({ petUserId, state: 'OFF' }));
    const left = ids().slice(1);
    await store.dispatch(friends.thunkGetPetDetail(petUserId));
    expect(ids()).toEqual(left);
  });

  it.each<[what: string, order: object, isGone: boolean]>([
    ['a refusal', refusal, true],
    ['a lost connection', { drop: true }, false],
    ['a server that broke down', { status: 500 }, false],
    ['an ended login', { body: { data: null, errors: [] } }, false],
  ])('forgets the pet of a friend only when there is none: %s', async (_, order, isGone) => {
    const before = ids();
    standin().order(`/pet/partner/${HUY}`, order);
    await store.dispatch(friends.thunkGetPartnerPet(HUY));
    expect(ids()).toEqual(isGone ? before.slice(1) : before);
    await store.dispatch(friends.thunkGetPartnerPet(HUY));
    expect(ids()).toHaveLength(before.length);
  });

  it('walks beside the mascot, and tells who may raise one', async () => {
    await store.dispatch(thunkGetDoveUser());
    await store.dispatch(friends.thunkShowPet(first().petUserId));
    expect(dove().pako?.petUserId).toBe(first().petUserId);
    const may = async (userId2: string) =>
      (await store.dispatch(friends.thunkCheckGetPetRef({ userId1: ANH, userId2 }))).payload;
    expect(await may(HUY)).toMatchObject({ data: { data: true } });
    expect(await may('nobody')).toMatchObject({ data: { data: false, title: expect.any(String) } });
  });
});

describe('meetings', () => {
  const names = () => [dove().clanEvents, dove().myClanEvents].map((list) => list?.map(({ name }) => name));

  it('stands in both lists by its time, whatever form the times have', async () => {
    const [all, mine] = names();
    const soon = dayjs().add(1, 'hour');
    const event = { name: 'Cà phê', startTime: soon.format('YYYY-MM-DD HH:mm:ss'), attendees: [LAN] };
    await store.dispatch(friends.thunkCreateClanEvent(event));
    expect(names()).toEqual([
      ['Cà phê', ...all!],
      ['Cà phê', ...mine!],
    ]);
    const earlier = { clanEventId: 77, name: 'Ăn sáng', startTime: soon.subtract(1, 'minute').valueOf() };
    standin().order('/clan/create-event', answer(earlier));
    await store.dispatch(friends.thunkCreateClanEvent({ name: 'Ăn sáng' }));
    expect(names()[0]!.slice(0, 2)).toEqual(['Ăn sáng', 'Cà phê']);
  });

  it('lets no older detail take the answer back', async () => {
    const { clanEventId } = dove().clanEvents!.find(({ userId }) => userId === HUY)!;
    const old = answer({ clanEventId, attendeesDetail: [{ userId: ANH, status: 'NOT_VOTE' }] });
    standin().order(`/clan/event/${clanEventId}`, { ...old, delay: 200 });
    const late = store.dispatch(friends.thunkGetClanEventDetail(clanEventId));
    await store.dispatch(friends.thunkVoteClanEvent({ clanEventId, data: { vote: 'NOT_GOING' } }));
    await late;
    const held = dove().clanEvents!.find((one) => one.clanEventId === clanEventId);
    const own = held?.attendeesDetail?.find(({ userId }) => userId === ANH);
    expect(own?.status).toBe('NOT_GOING');
  });

  it('holds the answer of somebody who was not asked by name', async () => {
    const { clanEventId } = dove().clanEvents!.find(({ userId }) => userId === HUY)!;
    standin().order(`/clan/event/${clanEventId}`, answer({ clanEventId, attendeesDetail: [] }));
    await store.dispatch(friends.thunkGetClanEventDetail(clanEventId));
    await store.dispatch(friends.thunkVoteClanEvent({ clanEventId, data: { vote: 'NOT_GOING' } }));
    const held = dove().clanEvents!.find((one) => one.clanEventId === clanEventId);
    expect(held?.attendeesDetail).toEqual([{ userId: ANH, status: 'NOT_GOING' }]);
  });

  it('tells its answers and changes, and vanishes only when it was called off', async () => {
    const invited = dove().clanEvents!.find(({ userId }) => userId === HUY)!;
    const { clanEventId } = invited;
    const held = () => dove().clanEvents!.find((one) => one.clanEventId === clanEventId);
    await store.dispatch(friends.thunkVoteClanEvent({ clanEventId, data: { vote: 'GOING' } }));
    expect(held()?.attendeesDetail).toContainEqual(expect.objectContaining({ userId: ANH, status: 'GOING' }));
    expect(held()).not.toHaveProperty('hostDetail');
    await store.dispatch(friends.thunkGetClanEventDetail(clanEventId));
    // The next list leaves out again who hosts.
    await store.dispatch(friends.thunkGetAllClanEvents());
    expect(held()?.hostDetail?.fullname).toBe('Trần Gia Huy');

    standin().order(`/clan/event/${clanEventId}`, { drop: true });
    await store.dispatch(friends.thunkGetClanEventDetail(clanEventId));
    expect(held()).toBeDefined();
    standin().order(`/clan/event/${clanEventId}`, refusal);
    await store.dispatch(friends.thunkGetClanEventDetail(clanEventId));
    expect(held()).toBeUndefined();
  });
});

it('names who brought the user here and keeps what they have earned; a new code is known at once', async () => {
  await store.dispatch(friends.thunkGetS2SProfile());
  await store.dispatch(friends.thunkGetS2SRewards());
  const { totalCoin } = dove().s2sProfile!;
  expect(totalCoin).toBeGreaterThan(0);
  expect(dove().s2sRewards![0]).toMatchObject({ type: 'PTM', Package: { code: 'VK60' } });

  delete standin().world.referrals![ANH].referer;
  await store.dispatch(friends.thunkUpdateS2SDownloadRef({ ref: 'S2S.VELKOR202' }));
  expect(dove().s2sProfile).toMatchObject({ totalCoin, referer: { nickname: 'Huy Trần' } });

  await store.dispatch(friends.thunkUpdateS2SRef({ ref: 'S2S.ANHNE' }));
  await store.dispatch(friends.thunkGetS2SProfile());
  expect(dove().s2sProfile).toMatchObject({ refDownload: 'S2S.ANHNE', refEdit: 1 });
});

it('does not let an older profile bring the old code back', async () => {
  standin().world.referrals = {};
  const old = answer({ refDownload: 'S2S.MINHANH', refEdit: 0 });
  standin().order('/s2s/profile', { ...old, delay: 200 });
  const late = store.dispatch(friends.thunkGetS2SProfile());
  await store.dispatch(friends.thunkUpdateS2SRef({ ref: 'S2S.MOI' }));
  await late;
  expect(dove().s2sProfile).toMatchObject({ refDownload: 'S2S.MOI', refEdit: 1 });
});
