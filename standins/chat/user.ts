import { now } from '../clock';
import { failed, heard, success, type Routes } from '../http';
import { openSession, subscriberByPhone } from '../sessions';
import { LOGIN, subscriberOf, type Subscriber } from '../world';

declare module '../world' {
  interface World {
    pushTokens?: Record<string, unknown>;
    links?: Record<string, { userId: string; owner: string }>;
  }
}

/** This social account belongs to a number of the brand, which must be confirmed by a code first. */
const LINKED = 'social-linked';
const CONFIRM_NUMBER = 24;

export const routes: Routes = {
  'POST /api/v1/user/loginGAF': ({ body }, world) => {
    const { gafId, gafToken, gafFullname, gafEmail, type } = body ?? {};
    if (!gafId || !gafToken) return failed('Không xác thực được tài khoản mạng xã hội');
    if (gafId === LINKED)
      return success({ code: CONFIRM_NUMBER, user: { id: '100201', phone: LOGIN.phone } });

    const userId = `${type}-${gafId}`;
    let person = world.subscribers.find((one) => one.userId === userId);
    if (!person) {
      person = {
        userId,
        name: gafFullname,
        nickname: gafFullname,
        email: gafEmail,
        type,
        phone: '',
      } as Subscriber;
      Object.assign(person, { birthday: '', gender: 'female', avatar: '', password: '', balance: 0 });
      world.subscribers.push(person);
    }
    const { apiSecret, refreshKey } = openSession(world, userId);
    return success({
      apisecret: apiSecret,
      phone: null,
      user: {
        id: userId,
        type,
        fullname: person.name,
        nickname: person.nickname,
        username: person.name,
        avatar: '',
        phone: '',
        refreshToken: refreshKey,
        gafProfile: { type, token: apiSecret, gafEmail },
      },
    });
  },

  'POST /api/v1/user/updateToken': ({ body, userId }, world) => {
    (world.pushTokens ??= {})[`${userId}-${body?.type}`] = body?.token;
    return heard();
  },
  // A phone whose user has left already names its token alone.
  'POST /api/v1/user/clearToken': ({ body, userId }, world) => {
    const held = Object.entries(world.pushTokens ?? {});
    for (const [key, token] of held)
      if (userId ? key === `${userId}-${body?.type}` : token === body?.token) delete world.pushTokens?.[key];
    return heard();
  },

  // Only the app's own service may ring a phone.
  'POST /api/v1/user/sendVoipNotification': ({ body }) =>
    body?.serviceKey ? success() : failed('Dịch vụ không hợp lệ'),

  // The number that a social account is tied to is confirmed by a code of its own.
  'POST /api/game/link-account': ({ body, userId }, world) => {
    if (!userId) return failed('Vui lòng đăng nhập để tiếp tục');
    const person = subscriberByPhone(world, body?.phone);
    if (!person) return failed('Số điện thoại này chưa phải là thuê bao Velkor');
    const transaction = `link-${now()}`;
    (world.links ??= {})[transaction] = { userId, owner: person.userId };
    return success({ transaction });
  },
  'POST /api/game/verify-link-account': ({ body, userId }, world) => {
    const link = world.links?.[body?.transaction];
    if (!link || link.userId !== userId || String(body?.otp) !== LOGIN.code)
      return failed('Mã OTP không đúng');
    // The account stays who it was, with all that it has played for; the number moves to it.
    const person = subscriberOf(world, link.userId)!;
    const owner = subscriberOf(world, link.owner)!;
    const { phone, balance, password } = owner;
    Object.assign(owner, { phone: '' });
    Object.assign(person, { phone, balance, password, type: 'VELKOR' });
    const { apiSecret, refreshKey } = openSession(world, person.userId);
    return success({ token: apiSecret, refreshToken: refreshKey });
  },
};
