import { fireEvent, screen, waitFor } from '@testing-library/react';
import VoteBar from '@/screens/dove/clan/parts/VoteBar';
import { renamePet } from '@/screens/dove/pako/pet/renamePet';
import { AccountActions } from '@/store/account/AccountSlice';
import { thunkEquipItem, thunkFlexBadge, thunkGetAllItem } from '@/store/dove/operations';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { thunkGetAllClanEvents, thunkGetMyPets } from '@/store/dove/socialOperations';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { sameId } from '@/utils/sameId';
import { logIn } from '../../tests/logIn';
import { showScreen } from '../../tests/showScreen';
import { withStandin } from '../../tests/withStandin';

const standin = withStandin();
const ME = '100201';
const MEETING = 32;
const dove = () => store.getState().dove;
const PET = 61;
const player = () => standin().world.game![ME];
const costumes = () => dove().allItems!.filter((item) => item.itemType === 'COSTUME');
const worn = (ids: string[] = []) => costumes().findIndex(({ itemId }) => ids.includes(itemId));

function Votes() {
  const event = useAppSelector((state) =>
    state.dove.clanEvents?.find((one) => sameId(one.clanEventId, MEETING)),
  );
  return event ? <VoteBar event={event} /> : null;
}
const ANSWERS = ['Tham gia', 'Từ chối', 'Có thể'];
const NAMES = ['Bơ', 'Mận', 'Ổi'];

interface Action {
  path: string;
  before?: () => Promise<unknown>;
  /** Wishes the first, second or third thing. */
  wish: (which: number) => unknown;
  server: () => unknown;
  shown: () => unknown;
  /** What the server holds, and the app shows, for each. */
  means: (which: number) => unknown;
}

const actions: Record<string, Action> = {
  costume: {
    path: '/item/equip',
    before: async () => {
      await store.dispatch(thunkGetAllItem());
      player().ownedItems.push(...costumes().map(({ itemId }) => itemId));
    },
    wish: (which) => store.dispatch(thunkEquipItem(costumes()[which].itemId)),
    server: () => worn(player().equippedItems),
    shown: () => worn(dove().pako?.equippedItems),
    means: (which) => which,
  },
  badge: {
    path: '/flex-badge',
    before: async () => void (player().badgeIds = [1, 2, 3]),
    wish: (which) => store.dispatch(thunkFlexBadge(which + 1)),
    server: () => player().flexBadge,
    shown: () => dove().pako?.flexBadge,
    means: (which) => which + 1,
  },
  vote: {
    path: `/vote/${MEETING}`,
    before: async () => {
      await store.dispatch(thunkGetAllClanEvents());
      showScreen(Votes);
    },
    wish: (which) => fireEvent.click(screen.getByRole('radio', { name: ANSWERS[which] })),
    server: () =>
      standin()
        .world.meetings!.find(({ clanEventId }) => clanEventId === MEETING)!
        .attendees.find(({ userId }) => userId === ME)!.status,
    shown: () => {
      const chosen = screen.getAllByRole('radio').find((one) => one.getAttribute('aria-checked') === 'true');
      return ['GOING', 'NOT_GOING', 'MAYBE'][ANSWERS.indexOf(chosen?.textContent ?? '')];
    },
    means: (which) => ['GOING', 'NOT_GOING', 'MAYBE'][which],
  },
  'pet name': {
    path: `/pet/update/${PET}`,
    before: () => store.dispatch(thunkGetMyPets()),
    wish: (which) => renamePet(PET, NAMES[which]),
    server: () => standin().world.pets!.find(({ petUserId }) => petUserId === PET)!.names[2],
    shown: () => dove().myPets!.find(({ petUserId }) => sameId(petUserId, PET))?.name,
    means: (which) => NAMES[which],
  },
};

beforeEach(async () => {
  logIn(standin());
  await store.dispatch(thunkGetDoveUser());
});
afterEach(() => {
  standin().clearOrders();
  store.dispatch(AccountActions.logout());
});

test.each(Object.keys(actions))(
  'who changes their mind about a %s while the first answer is held back gets what they wished last',
  async (name) => {
    const { path, before, wish, server, shown, means } = actions[name];
    await before?.();
    standin().order(path, { delay: 200 });
    const from = standin().requests.length;
    for (const which of [0, 1, 2]) void wish(which);
    await waitFor(() => expect([server(), shown()]).toEqual([means(2), means(2)]));
    // Nothing that comes later changes that, and what was wished in between was never sent.
    await new Promise((done) => setTimeout(done, 300));
    expect([server(), shown()]).toEqual([means(2), means(2)]);
    const sent = standin().requests.slice(from);
    expect(sent.filter((one) => one.path.endsWith(path))).toHaveLength(2);
  },
);
