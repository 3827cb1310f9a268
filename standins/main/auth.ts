import { createHash, createPublicKey, randomBytes, randomInt, verify } from 'node:crypto';
import { now } from '../clock';
import { ok, RawReply, refuse, textOf, type Routes } from '../http';
import { loginRecord, personal, renewSession, subscriberByPhone } from '../sessions';
import { LOGIN, subscriberOf, type Subscriber, type World } from '../world';

declare module '../world' {
  interface World {
    /** Those that were changed. */
    passwords?: Record<string, string>;
    biometricKeys?: BiometricKey[];
    networkToken?: string | null;
  }
}

const MINUTE = 60_000;
const digest = (text: string) => createHash('sha256').update(text).digest('hex');
/** What the app sends of a password. One that the user has changed lies in the world's record. */
const passwordOf = (world: World, person: Subscriber): string =>
  world.passwords?.[person.userId] ?? digest(person.password);
const setPassword = (world: World, person: Subscriber, password: string) => {
  (world.passwords ??= {})[person.userId] = password;
  return ok(true);
};
const keyOf = (phone: unknown) => textOf(phone).slice(-9);

const UNKNOWN = 'Số điện thoại này chưa phải là thuê bao Velkor';
const WRONG_CODE = 'Mã OTP không đúng hoặc đã hết hạn';
/** Tells the app to ask for a one-time code before there is a session. */
const CODE_NEEDED = 2;

const sendCode = (world: World, phone: unknown) => {
  if (!subscriberByPhone(world, phone)) return refuse(UNKNOWN);
  world.codes[keyOf(phone)] = { code: LOGIN.code, expiresAt: now() + 5 * MINUTE };
  return ok(true);
};

const acceptCode = (world: World, phone: unknown, code: unknown) => {
  const sent = world.codes[keyOf(phone)];
  const right = sent && sent.expiresAt > now() && sent.code === String(code);
  if (right) delete world.codes[keyOf(phone)];
  return Boolean(right);
};

interface BiometricKey {
  id: number;
  userId: string;
  publicKey: string;
  challenge: string;
}
const keysOf = (world: World): BiometricKey[] => (world.biometricKeys ??= []);
const keyWith = (world: World, id: unknown) => keysOf(world).find((one) => String(one.id) === String(id));

const isSigned = ({ publicKey, challenge }: BiometricKey, signature: unknown) => {
  const data = Buffer.from(challenge);
  // A phone gives its key as plain base64 text.
  const key = publicKey.includes('BEGIN')
    ? createPublicKey(publicKey)
    : createPublicKey({ key: Buffer.from(publicKey, 'base64'), format: 'der', type: 'spki' });
  const given = Buffer.from(textOf(signature), 'base64');
  // Phones write an elliptic signature as DER, browsers as its two plain numbers.
  return (['der', 'ieee-p1363'] as const).some((dsaEncoding) => {
    try {
      return verify('sha256', data, { key, dsaEncoding }, given);
    } catch {
      return false;
    }
  });
};

export const routes: Routes = {
  'POST /api/auth/getloginotp': ({ body }, world) => sendCode(world, body?.phone),
  'POST /api/auth/getotp': ({ body }, world) => sendCode(world, body?.phone),
  'POST /api/auth/otplogin': ({ body }, world) => {
    const person = subscriberByPhone(world, body?.phone);
    return person && acceptCode(world, body?.phone, body?.otp)
      ? ok(loginRecord(world, person))
      : refuse(WRONG_CODE);
  },

  'POST /api/auth/getotpfactor2': personal((person, _, world) => sendCode(world, person.phone)),
  'POST /api/auth/verifyotpfactor2': personal((person, { body }, world) =>
    acceptCode(world, person.phone, body?.otp) ? ok(randomBytes(16).toString('hex')) : refuse(WRONG_CODE),
  ),

  // The second subscriber has never used this phone, so the password alone doesn't do.
  'POST /api/auth/passwordlogin': ({ body }, world) => {
    const person = subscriberByPhone(world, body?.phone);
    if (!person || passwordOf(world, person) !== body?.password) {
      return refuse('Số điện thoại hoặc mật khẩu không đúng');
    }
    if (person.phone === LOGIN.phone) return ok(loginRecord(world, person));
    sendCode(world, person.phone);
    return ok(null, { status: CODE_NEEDED });
  },
  'POST /api/auth/recoverpass': ({ body }, world) => {
    const person = subscriberByPhone(world, body?.phone);
    if (!person || !acceptCode(world, body?.phone, body?.otp)) return refuse(WRONG_CODE);
    return setPassword(world, person, body.password);
  },
  'POST /api/auth/changePassword': personal((person, { body }, world) =>
    setPassword(world, person, body?.password),
  ),
  'POST /api/auth/changepassword2': personal((person, { body }, world) => {
    if (body?.old_password !== passwordOf(world, person)) return refuse('Mật khẩu hiện tại không đúng');
    return setPassword(world, person, body.password);
  }),

  'POST /api/auth/refreshlogin': ({ body }, world) => {
    const session = renewSession(world, String(body?.user_id), String(body?.refresh_key));
    if (!session) return new RawReply(402, refuse('Phiên đăng nhập không còn hiệu lực', 402));
    return ok({ apiSecret: session.apiSecret, refreshKey: session.refreshKey });
  },

  // The mobile network would name the subscriber; here it is always the same one.
  'POST /api/auth/detectheader': (_, world) => {
    world.networkToken = randomBytes(12).toString('hex');
    return ok({ phone: LOGIN.phone, tokenLogin: world.networkToken });
  },
  'POST /api/auth/loginwith3g4g': ({ body }, world) => {
    const person = subscriberByPhone(world, body?.phone);
    if (!person || !world.networkToken || body?.tokenLogin !== world.networkToken) {
      return refuse('Không nhận diện được thuê bao. Vui lòng tắt Wi-Fi và thử lại');
    }
    world.networkToken = null;
    return ok(loginRecord(world, person));
  },

  'POST /api/userbiometrics/update-status-biometrics': personal((person, { body }, world) => {
    if (!acceptCode(world, person.phone, body?.otp)) return refuse(WRONG_CODE);
    const key = {
      id: randomInt(1000, 9999),
      userId: person.userId,
      publicKey: body.public_key,
      challenge: '',
    };
    keysOf(world).push(key);
    return ok({ biometric_id: key.id });
  }),
  'POST /api/userbiometrics/getchallenge': ({ body }, world) => {
    const key = keyWith(world, body?.biometric_id);
    if (!key) return refuse('Thiết bị này chưa bật đăng nhập sinh trắc học');
    key.challenge = randomBytes(24).toString('hex');
    return ok(key.challenge);
  },
  'POST /api/auth/login-with-biometrics': ({ body }, world) => {
    const key = keyWith(world, body?.biometric_id);
    const person = key && subscriberOf(world, key.userId);
    if (!key?.challenge || !person || !isSigned(key, body?.token_login))
      return refuse('Xác thực không thành công');
    key.challenge = '';
    return ok(loginRecord(world, person));
  },
};
