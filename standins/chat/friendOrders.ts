import { people } from '../data/people';
import type { World } from '../world';
import { between, friendshipsOf, makeFriendship, remove } from './friends';

const [ANH, HUY] = ['100201', '100202'];

/** What the people that nobody can log in as do when a developer or a test says so. `me` is who plays. */
const orders = {
  /** Somebody who doesn't know the player yet wants to. */
  ask(world: World, me: string) {
    const stranger = people.find(({ id }) => !between(world, me, id));
    if (stranger) makeFriendship(world, stranger.id, me, 0, 'Chào bạn, kết bạn với mình nha!');
  },
  /** Everybody whom the player has asked agrees, or doesn't. */
  accept(world: World, me: string) {
    for (const one of friendshipsOf(world)) if (one.from === me) one.confirmed = 1;
  },
  refuse(world: World, me: string) {
    const refused = friendshipsOf(world).filter(({ from, confirmed }) => from === me && !confirmed);
    for (const one of refused) remove(world, one);
  },
  /** Nobody is online, until it is said again. */
  away(world: World) {
    world.peopleAreAway = !world.peopleAreAway;
  },
  /** The two subscribers that can be played become friends or strangers. */
  befriend(world: World) {
    const known = between(world, ANH, HUY);
    if (known) known.confirmed = 1;
    else makeFriendship(world, ANH, HUY, 1);
  },
  estrange(world: World) {
    const known = between(world, ANH, HUY);
    if (known) remove(world, known);
  },
};

export type FriendOrder = keyof typeof orders;

export const orderFriends = (world: World, order: FriendOrder, me = world.sessions.at(-1)?.userId ?? ANH) =>
  orders[order]?.(world, me);
