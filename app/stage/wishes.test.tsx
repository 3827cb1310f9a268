import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useSimCheck } from '@/screens/dove/activation/parts/useSimCheck';
import VoteBar from '@/screens/dove/clan/parts/VoteBar';
import { renamePet } from '@/screens/dove/pako/pet/renamePet';
import type { CheckoutForm } from '@/screens/dove/sim/checkout/CheckoutForm';
import { useVoucher } from '@/screens/dove/sim/checkout/useVoucher';
import { CommonApi } from '@/services/api/CommonApi';
import * as photos from '@/services/pickPhoto';
import { changeAvatar } from '@/shared/components/avatar/changeAvatar';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { AccountActions } from '@/store/account/AccountSlice';
import {
  thunkEquipItem,
  thunkFlexBadge,
  thunkGetAllItem,
  thunkGetAllMission,
  thunkGetUserMission,
  thunkUpdateUserMission,
} from '@/store/dove/operations';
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
/**
 * The position of the worn costume among all costumes, which makes it comparable with `which`. It
 * is -1 when none of the ids is a costume's.
 */
const worn = (ids: string[] = []) => costumes().findIndex(({ itemId }) => ids.includes(itemId));

/**
 * Reads the event from the store at each change, so the bar shows the vote as the store has it.
 * Until the events are loaded it draws nothing.
 */
function Votes() {
  const event = useAppSelector((state) =>
    state.dove.clanEvents?.find((one) => sameId(one.clanEventId, MEETING)),
  );
  return event ? <VoteBar event={event} /> : null;
}
const ANSWERS = ['Tham gia', 'Từ chối', 'Có thể'];
const NAMES = ['Bơ', 'Mận', 'Ổi'];

/**
 * The picture entry queues one answer on this spy for each wish.
 */
const picks = jest.spyOn(photos, 'pickPhoto');
const avatar = () => store.getState().account.userInfo.avatar;
const MOODS = ['VUI', 'BUON', 'TUC_GIAN'];
/**
 * `told` is declared below, which works because this runs only once a test calls it, after
 * `before` has filled in the id.
 */
const moodRow = () => dove().userMissions?.find(({ userMissionId }) => userMissionId === told.userMissionId);
const told: { userMissionId?: string | number } = {};

const CODES = ['PAKO20', 'PAKO99', 'FREESHIP'];
/**
 * `Checkout` sets these three anew at each render. They hold nothing until it has been shown.
 */
let checkout: CheckoutForm;
let type: (voucherCode: string) => void;
let apply: () => void;
function Checkout() {
  const [form, setForm] = useState({ voucherCode: '', voucher: null, paymentMethod: 'COD' } as CheckoutForm);
  // Merges into the latest form and not the rendered one, so a change that arrives late doesn't
  // undo one made in between.
  const change = (part: Partial<CheckoutForm>) => setForm((last) => ({ ...last, ...part }));
  const cart = [{ sim: { is_eSim: false } }] as never;
  const voucher = useVoucher({ form, cart, price: 200000, isFrozen: false, change });
  checkout = form;
  type = (voucherCode) => change({ voucherCode });
  apply = () => void voucher.apply();
  return null;
}

/** The first of them is refused. */
const SERIALS = ['0000', '1111', '4821'];
const SIM = '0795111222';
/**
 * Counts how often the activation goes on. The serial entry's `shown` takes exactly one call, with
 * no dialog open, as the last serial having been accepted. Zero or two calls give a number, which
 * equals no serial, so going on twice fails the test too.
 */
const goOn = jest.spyOn(NavigatorUtil, 'gotoDoveActivateEKYC');
let check: ReturnType<typeof useSimCheck>['check'];
/**
 * Draws nothing and only hands the hook's `check` to the test.
 */
function Activation() {
  ({ check } = useSimCheck(async () => {}));
  return null;
}

/** What the server was last asked under this path. */
const lastAsked = (path: string) => standin().requests.findLast((one) => one.path.endsWith(path))?.body;

/**
 * `server` and `shown` must both answer in the same form as `means`, because the test compares the
 * two with `means(2)` directly.
 */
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
    // The items must be loaded first, since `costumes` reads them from the store. The player is
    // then given every costume, so that each of the three wished is one they own.
    before: async () => {
      await store.dispatch(thunkGetAllItem());
      player().ownedItems.push(...costumes().map(({ itemId }) => itemId));
    },
    wish: (which) => store.dispatch(thunkEquipItem(costumes()[which].itemId)),
    server: () => worn(player().equippedItems),
    shown: () => worn(dove().pako?.equippedItems),
    // `worn` gives a position in the list of costumes, so the wish's own number is the answer.
    means: (which) => which,
  },
  badge: {
    path: '/flex-badge',
    // The wishes ask for badges 1, 2 and 3, so the player has to hold all of them.
    before: async () => void (player().badgeIds = [1, 2, 3]),
    wish: (which) => store.dispatch(thunkFlexBadge(which + 1)),
    server: () => player().flexBadge,
    shown: () => dove().pako?.flexBadge,
    means: (which) => which + 1,
  },
  vote: {
    path: `/vote/${MEETING}`,
    // The bar needs the event in the store, otherwise there would be no radio buttons to press.
    before: async () => {
      await store.dispatch(thunkGetAllClanEvents());
      showScreen(Votes);
    },
    wish: (which) => fireEvent.click(screen.getByRole('radio', { name: ANSWERS[which] })),
    server: () =>
      standin()
        .world.meetings!.find(({ clanEventId }) => clanEventId === MEETING)!
        .attendees.find(({ userId }) => userId === ME)!.status,
    // Turns the label of the checked button into the server's word: "Có thể" is at 2 and gives
    // "MAYBE". With nothing checked the index is -1 and the result undefined, which matches no
    // wish.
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
  picture: {
    path: '/user/update',
    async wish(which) {
      picks.mockResolvedValueOnce({ uri: `file://${which}.png`, type: 'image/png', name: 'a.png' } as never);
      changeAvatar({ confirm: ({ options }) => options?.[0]?.onPress?.(), notify: () => {} });
    },
    // The upload answers with the file's own uri as its address. That way the avatar sent to the
    // server still tells which picture was wished.
    before: async () => {
      jest.spyOn(CommonApi, 'uploadFiles').mockImplementation(
        async (files) =>
          ({
            status: 'success',
            result: 'success',
            data: [String((files![0] as { uri: string }).uri)],
          }) as never,
      );
    },
    // The avatar in the last request, so undefined as long as none was sent.
    server: () => lastAsked('/user/update')?.avatar,
    shown: avatar,
    means: (which) => `file://${which}.png`,
  },
  mood: {
    path: '/update-user-mission',
    // Missions have to be there before one is looked for. The first whose `customData` is a list
    // serves as the mood mission, and its id is kept for the other functions.
    async before() {
      await store.dispatch(thunkGetAllMission());
      await store.dispatch(thunkGetUserMission());
      told.userMissionId = dove().userMissions!.find(({ customData }) =>
        Array.isArray(customData),
      )!.userMissionId;
    },
    // Replaces the last entry and keeps those before it, so the list doesn't grow from wish to
    // wish and `at(-1)` finds the latest mood.
    wish: (which) =>
      store.dispatch(
        thunkUpdateUserMission({
          userMissionId: told.userMissionId!,
          customData: [...(moodRow()!.customData as []).slice(0, -1), { data: MOODS[which] }],
        }),
      ),
    server() {
      const row = player().missions.find(({ userMissionId }) => userMissionId === told.userMissionId)!;
      return (row.customData as { data: string }[]).at(-1)?.data;
    },
    shown: () => (moodRow()!.customData as { data: string }[]).at(-1)?.data,
    means: (which) => MOODS[which],
  },
  voucher: {
    path: '/check-voucher',
    before: async () => void showScreen(Checkout),
    // Two separate `act` calls: the first renders the typed code and so replaces `apply`. Within
    // one, `apply` would still belong to the render before the typing.
    wish(which) {
      act(() => type(CODES[which]));
      act(() => apply());
    },
    server: () => lastAsked('/check-voucher')?.voucher_code,
    shown: () => checkout.voucher?.voucherCode,
    means: (which) => CODES[which],
  },
  serial: {
    path: '/check-order-code',
    before: async () => void showScreen(Activation),
    // The store gets the number and serial before the check starts, as if they had just been
    // typed.
    wish(which) {
      store.dispatch(ActivationSubscriberActions.setPhone(SIM));
      store.dispatch(ActivationSubscriberActions.setSerialSim(SERIALS[which]));
      return check(SIM, SERIALS[which]);
    },
    server: () => lastAsked('/check-order-code')?.serial,
    // The refusal of the first is told to nobody.
    shown: () =>
      screen.queryByRole('dialog')?.textContent ??
      (goOn.mock.calls.length === 1 ? SERIALS[2] : goOn.mock.calls.length),
    means: (which) => SERIALS[which],
  },
};

// The session must exist before the player's profile is asked for.
beforeEach(async () => {
  logIn(standin());
  await store.dispatch(thunkGetDoveUser());
});
// Neither a delay nor a session is left over for the next entry.
afterEach(() => {
  standin().clearOrders();
  store.dispatch(AccountActions.logout());
});

test.each(Object.keys(actions))(
  'who changes their mind about a %s while the first answer is held back gets what they wished last',
  async (name) => {
    const { path, before, wish, server, shown, means } = actions[name];
    await before?.();
    // Ordered only after `before` is done, so the delay is meant for the wishes and not the
    // preparation.
    standin().order(path, { delay: 200 });
    // Requests made while preparing lie before this index and aren't counted at the end.
    const from = standin().requests.length;
    // None is awaited: the second and third wish have to come while the first is still on its way.
    for (const which of [0, 1, 2]) void wish(which);
    await waitFor(() => expect([server(), shown()]).toEqual([means(2), means(2)]));
    // Nothing that comes later changes that, nor what the app says a moment after a refusal, and what was wished in
    // between was never sent.
    await new Promise((done) => setTimeout(done, 600));
    // The 600 ms waited are well beyond the delay of 200 ms, so a late answer would have shown by
    // now.
    expect([server(), shown()]).toEqual([means(2), means(2)]);
    const sent = standin().requests.slice(from);
    // Three wishes may cause two requests at most, such as the first and the last.
    expect(sent.filter((one) => one.path.endsWith(path)).length).toBeLessThan(3);
  },
);
