import { now } from '../clock';
import { areFriends } from '../chat/friends';
import { profileOfPerson } from '../data/people';
import { bad, fine, textOf, type Handler, type Routes } from '../http';
import type { World } from '../world';
import { petUrl, sceneUrl } from './art';
import { playing } from './players';

declare module '../world' {
  interface World {
    pets?: Pair[];
    petTickets?: Record<string, number>;
    /** The last day that counted for each pet. */
    petDays?: Record<number, string>;
    petRewards?: Record<string, object>;
  }
}

const DAY = 24 * 3600_000;

/** Days of streak that unlock each pet; the first one is there from the start. */
const rows = [
  ['rabbit', 'Thỏ Trăng', 0],
  ['tiger', 'Hổ Con', 7],
  ['buffalo', 'Nghé Sao', 30],
  ['cat', 'Mèo Mây', 60],
  ['dragon', 'Rồng Nhí', 100],
] as const;

const catalogue = rows.map(([kind, name, days], i) => ({
  petId: i + 1,
  name,
  image: petUrl(kind),
  assets: { lockImage: petUrl(kind, 'locked') },
  kind,
  days,
}));
const petOf = (petId: unknown) => catalogue.find((one) => String(one.petId) === textOf(petId));
const open = ({ kind: _1, days: _2, ...pet }: (typeof catalogue)[number]) => pet;

/** What a streak of so many days is called. */
const NAMES = ['Thân thiết', 'Chăm chỉ', 'Bền bỉ', 'Tri kỷ'];

/** The pet of two friends. */
export interface Pair {
  petUserId: number;
  userId1: string;
  userId2: string;
  state: 'NORMAL' | 'TIRED' | 'LOCK' | 'OFF';
  streak: number;
  /** 0 until one of them has chosen. */
  petIdCurrent: number;
  names: Record<number, string>;
  lastTiredTime: string | null;
}

const [ANH, HUY, LAN, NGOC] = ['100201', '100202', '100301', '100303'];

/** One pet does well, one is tired, one waits to be chosen. */
const seed = (): Pair[] => [
  {
    petUserId: 61,
    userId1: ANH,
    userId2: HUY,
    state: 'NORMAL',
    streak: 12,
    petIdCurrent: 2,
    names: { 1: 'Bông', 2: 'Mít' },
    lastTiredTime: null,
  },
  {
    petUserId: 62,
    userId1: LAN,
    userId2: ANH,
    state: 'TIRED',
    streak: 5,
    petIdCurrent: 1,
    names: { 1: 'Kẹo' },
    lastTiredTime: new Date(now() - 0.5 * DAY).toISOString(),
  },
  {
    petUserId: 63,
    userId1: ANH,
    userId2: NGOC,
    state: 'NORMAL',
    streak: 1,
    petIdCurrent: 0,
    names: {},
    lastTiredTime: null,
  },
];

export const pairsOf = (world: World): Pair[] => (world.pets ??= seed());
const ticketsOf = (world: World): Record<string, number> => (world.petTickets ??= { [ANH]: 2 });

const has = ({ userId1, userId2 }: Pair, userId: string) => userId1 === userId || userId2 === userId;

/** Two friends have written to each other: true when these were the first words of the day, which their pet counts. */
export function chatDay(world: World, userId1: string, userId2: string) {
  const pair = pairsOf(world).find((one) => has(one, userId1) && has(one, userId2));
  const today = new Date(now()).toDateString();
  const days = (world.petDays ??= {});
  if (pair?.state !== 'NORMAL' || days[pair.petUserId] === today) return false;
  days[pair.petUserId] = today;
  pair.streak += 1;
  const pet = catalogue.find(({ days: wanted }) => wanted === pair.streak);
  if (pet) {
    // The friends name it when it comes home: a name is always that of the pet they raise now.
    pair.petIdCurrent = pet.petId;
    const reward = {
      petUserId: pair.petUserId,
      streak: pair.streak,
      User1: profileOfPerson(world, pair.userId1),
      User2: profileOfPerson(world, pair.userId2),
      assets: { appImages: [sceneUrl(`petMilestone${pet.days}`)] },
      PetReward: { PetInfo: { ...open(pet), assets: { bg_pet_unlock: sceneUrl('petDetailBg') } } },
    };
    world.petRewards = { ...world.petRewards, [userId1]: reward, [userId2]: reward };
  }
  return true;
}

/** Nobody wrote for a day: their pet is tired, since this many days. */
export function tirePet(world: World, petUserId: number, days = 0.5) {
  const pair = pairsOf(world).find((one) => one.petUserId === petUserId);
  if (!pair?.petIdCurrent) return;
  pair.state = 'TIRED';
  pair.lastTiredTime = new Date(now() - days * DAY).toISOString();
}

const describe = (world: World, pair: Pair) => {
  const { names, ...record } = pair;
  const current = petOf(pair.petIdCurrent);
  const unlocked = catalogue.filter(({ days }) => pair.streak >= days);
  return {
    ...record,
    User1: profileOfPerson(world, pair.userId1),
    User2: profileOfPerson(world, pair.userId2),
    name: names[pair.petIdCurrent] ?? current?.name ?? '',
    image: current?.image ?? '',
    assets: { tiredImage: current && petUrl(current.kind, 'tired') },
    pets: unlocked.map(({ petId }) => petId).join(','),
    petUnlocks: unlocked.map(({ petId, name }) => ({ petId, name: names[petId] ?? name })),
  };
};

/** An endpoint about one pet that only answers its two friends. */
const withPet = (answer: (pair: Pair, request: Parameters<Handler>[0], world: World) => unknown) =>
  playing((_, request, world) => {
    const pair = pairsOf(world).find(({ petUserId }) => String(petUserId) === request.params.id);
    return pair && has(pair, request.userId!) ? answer(pair, request, world) : bad('Không tìm thấy pet này');
  });

const at = '/api/dove/app/pet';

export const routes: Routes = {
  [`GET ${at}/all`]: () => fine(catalogue.map(open)),
  [`GET ${at}/my`]: playing((_, { userId }, world) =>
    fine(
      pairsOf(world)
        .filter((one) => has(one, userId!) && one.state !== 'OFF')
        .map((one) => describe(world, one)),
    ),
  ),
  [`GET ${at}/streak`]: () =>
    fine(
      catalogue.slice(1).map((pet, i) => ({
        petRewardId: i + 1,
        streak: pet.days,
        name: NAMES[i] ?? `${pet.days} ngày`,
        assets: { streakImages: sceneUrl('seasonIcon') },
        PetInfo: open(pet),
      })),
    ),
  [`GET ${at}/detail/:id`]: withPet((pair, _, world) => fine(describe(world, pair))),
  [`GET ${at}/partner/:id`]: playing((_, { userId, params }, world) => {
    const pair = pairsOf(world).find((one) => has(one, userId!) && has(one, params.id));
    return pair && pair.state !== 'OFF'
      ? fine(describe(world, pair))
      : bad('Hai bạn chưa nuôi pet cùng nhau');
  }),
  [`GET ${at}/tickets`]: playing((_, { userId }, world) => fine(ticketsOf(world)[userId!] ?? 0)),
  [`GET ${at}/new-reward`]: playing((_, { userId }, world) => {
    const reward = world.petRewards?.[userId!];
    if (reward) delete world.petRewards?.[userId!];
    return reward ? fine(reward) : bad('Chưa có phần thưởng mới');
  }),

  [`POST ${at}/update/:id`]: withPet((pair, { body }, world) => {
    const chosen = petOf(body?.petId);
    if (body?.petId !== undefined && !chosen) return bad('Không tìm thấy pet này');
    if (chosen && pair.streak < chosen.days) return bad('Hai bạn chưa mở khoá pet này');
    if (chosen) pair.petIdCurrent = chosen.petId;
    if (body?.name) pair.names[pair.petIdCurrent] = textOf(body.name);
    return fine(describe(world, pair));
  }),
  [`POST ${at}/resurrect/:id`]: withPet((pair, { userId }, world) => {
    const tickets = ticketsOf(world);
    if (pair.state !== 'TIRED') return bad('Pet đang khoẻ, không cần hồi sức');
    if (!tickets[userId!]) return bad('Bạn đã hết ticket hồi sức');
    tickets[userId!] -= 1;
    Object.assign(pair, { state: 'NORMAL', lastTiredTime: null });
    return fine(describe(world, pair));
  }),
  [`POST ${at}/show-pet`]: playing((player, { body, userId }, world) => {
    const pair = pairsOf(world).find(({ petUserId }) => String(petUserId) === textOf(body?.petUserId));
    if (!pair || !has(pair, userId!)) return bad('Không tìm thấy pet này');
    player.petUserId = pair.petUserId;
    return fine();
  }),
  [`POST ${at}/check-get-pet`]: playing((_, { body }, world) => {
    const [one, other] = [textOf(body?.userId1), textOf(body?.userId2)];
    const raised = pairsOf(world).some((pair) => has(pair, one) && has(pair, other));
    return fine(
      raised || areFriends(world, one, other)
        ? { data: true }
        : { data: false, title: 'Hai bạn chưa là bạn bè', content: 'Kết bạn rồi cùng nuôi pet nhé!' },
    );
  }),
};
