import { randomBytes } from 'node:crypto';
import { now } from './clock';
import { failed, refuse, textOf, type Handler } from './http';
import { subscriberOf, type Session, type Subscriber, type World } from './world';

const HOUR = 3600_000;
const secret = () => randomBytes(20).toString('hex');

let logins = 0;

/** Signs a subscriber in. A test that wants an expired login sets the session's `expiresAt` back. */
export function openSession(world: World, userId: string, login = ++logins): Session {
  const session = { userId, apiSecret: secret(), refreshKey: secret(), expiresAt: now() + HOUR, login };
  world.sessions.push(session);
  return session;
}

/** A new secret and a new refresh key for an old refresh key; null when nobody knows that key. */
export function renewSession(world: World, userId: string, refreshKey: string): Session | null {
  const session = world.sessions.find((one) => one.refreshKey === refreshKey && one.userId === userId);
  if (!session) return null;
  world.sessions.splice(world.sessions.indexOf(session), 1);
  return openSession(world, userId, session.login);
}

export const loginRecord = (world: World, person: Subscriber) => {
  const { apiSecret, refreshKey } = openSession(world, person.userId);
  const { userId, name, nickname, phone, email, avatar, type, password } = person;
  return {
    userId,
    apiSecret,
    refreshKey,
    type,
    name,
    nickname,
    fullname: name,
    username: nickname,
    email,
    avatar,
    hasPass: Boolean(password),
    zodiac: 'Leo',
    phone: [{ phone, isPrimary: 1, name, type: '1' }],
  };
};

/** Numbers are written with a leading 0, 84 or +84, or without. */
export const sameNumber = (a: string, b: unknown) => a.slice(-9) === textOf(b).slice(-9);

export const subscriberByPhone = (world: World, phone: unknown) =>
  world.subscribers.find((one) => one.phone && sameNumber(one.phone, phone)) ?? null;

/** An endpoint of the main API that only answers a logged-in subscriber. */
export const personal =
  (answer: (person: Subscriber, request: Parameters<Handler>[0], world: World) => unknown): Handler =>
  (request, world) => {
    const person = subscriberOf(world, request.userId);
    return person ? answer(person, request, world) : refuse('Vui lòng đăng nhập để tiếp tục');
  };

/** The same for the chat host. */
export const forUsers =
  (answer: (userId: string, request: Parameters<Handler>[0], world: World) => unknown): Handler =>
  (request, world) =>
    request.userId ? answer(request.userId, request, world) : failed('Vui lòng đăng nhập để tiếp tục');
