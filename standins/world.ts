/**
 * Everything the local back end knows, in memory. It starts from one believable subscriber;
 * each group of endpoints keeps its own record in `world` under its own name.
 */
export interface Session {
  userId: string;
  apiSecret: string;
  refreshKey: string;
  /** When the personal secret stops being accepted (ms); the refresh key outlives it. */
  expiresAt: number;
  /** Counts logins: renewing a session makes it no newer. */
  login?: number;
}

export interface Subscriber {
  userId: string;
  name: string;
  nickname: string;
  phone: string;
  email: string;
  birthday: string;
  gender: 'male' | 'female';
  avatar: string;
  password: string;
  /** VELKOR for a number of the brand, else the social provider. */
  type: 'VELKOR' | 'GOOGLE' | 'APPLE' | 'FACEBOOK';
  /** Main balance in đồng. */
  balance: number;
}

export interface World {
  subscribers: Subscriber[];
  sessions: Session[];
  /** One-time codes by phone number and purpose. */
  codes: Record<string, { code: string; expiresAt: number }>;
  /** The game's season: "ice" unless another one is asked for; null between two. */
  season?: 'ice' | 'festival' | 'culture' | null;
}

export const LOGIN = { phone: '0912345678', code: '1234', password: 'Velkor@2026' };

export const makeWorld = (): World => ({
  subscribers: [
    {
      userId: '100201',
      name: 'Nguyễn Minh Anh',
      nickname: 'Minh Anh',
      phone: LOGIN.phone,
      email: 'minhanh@example.com',
      birthday: '2004-08-15',
      gender: 'female',
      avatar: '',
      password: LOGIN.password,
      type: 'VELKOR',
      balance: 86500,
    },
    {
      userId: '100202',
      name: 'Trần Gia Huy',
      nickname: 'Huy Trần',
      phone: '0987654321',
      email: 'giahuy@example.com',
      birthday: '2003-03-02',
      gender: 'male',
      avatar: '',
      password: LOGIN.password,
      type: 'VELKOR',
      balance: 12000,
    },
  ],
  sessions: [],
  codes: {},
});

export const subscriberOf = (world: World, userId: string | null) =>
  world.subscribers.find((one) => one.userId === userId) ?? null;
