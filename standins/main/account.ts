import dayjs from 'dayjs';
import { now } from '../clock';
import { heard, ok, refuse, type Routes } from '../http';
import { placesIn } from '../data/places';
import { faultOf } from '../phone/identityPictures';
import { personal } from '../sessions';
import type { World } from '../world';
import { inUse } from './packages';

declare module '../world' {
  interface World {
    cards?: Record<string, Card[]>;
    informationUpdated?: boolean;
  }
}

interface Card {
  id: number;
  bank_code: string;
  card_name: string;
  card_no: string;
  card_type: string;
  listPhone: { isdn: string }[];
}

export const cardsOf = (world: World, userId: string): Card[] =>
  ((world.cards ??= {})[userId] ??= [
    {
      id: 31,
      bank_code: 'TCB',
      card_name: 'NGUYEN MINH ANH',
      card_no: '970407******1234',
      card_type: '0',
      listPhone: [{ isdn: '0912345678' }],
    },
  ]);

const coded = (type: 'QH' | 'PX', parent: unknown) =>
  placesIn(type, parent).map(({ id, name }) => ({ code: String(id), name }));

/** The identity card that every picture shows. */
const identityCard = {
  full_name: 'NGUYỄN MINH ANH',
  id: '079304012345',
  id_date: '20/09/2021',
  id_place: 'Cục Cảnh sát QLHC về TTXH',
  birthday: '15/08/2004',
  gender: 'Nữ',
};

export const routes: Routes = {
  'POST /api/user/getprofile': personal(({ balance, phone }) =>
    ok([
      {
        type: 1,
        name: 'Tài khoản chính',
        balance,
        phone,
        expireDate: dayjs(now()).add(60, 'day').format('DD/MM/YYYY'),
      },
      {
        type: 2,
        name: 'Tài khoản khuyến mãi',
        balance: 15000,
        phone,
        expireDate: dayjs(now()).add(25, 'day').format('DD/MM/YYYY'),
      },
      {
        type: 3,
        name: 'Tài khoản khuyến mãi 2',
        balance: 8000,
        phone,
        expireDate: dayjs(now()).add(9, 'day').format('DD/MM/YYYY'),
      },
    ]),
  ),
  'POST /api/user/getpackageanddata': personal(({ userId }, _, world) =>
    ok({
      package: inUse(world, userId),
      data: { total: 150 * 1024, used: 41 * 1024, unit: 'MB' },
    }),
  ),
  'POST /api/user/getphoneinfo': personal((person) =>
    ok({
      name: person.name,
      phone: person.phone,
      email: person.email,
      birthDate: dayjs(person.birthday).format('DD/MM/YYYY'),
      genderText: person.gender === 'female' ? 'Nữ' : 'Nam',
      nationality: 'Việt Nam',
      idNumber: identityCard.id,
      startDateTime: '02/09/2023',
      subId: `70${person.userId}`,
      clevertap_city: 'TP. Hồ Chí Minh',
      clevertap_district: 'Quận 1',
      clevertap_ward: 'Phường Bến Nghé',
      clevertap_loginAppDate: dayjs(now()).format('YYYY-MM-DD HH:mm:ss'),
    }),
  ),
  'POST /api/user/update': personal((person, { body }) => {
    for (const key of ['avatar', 'nickname'] as const) if (body?.[key] !== undefined) person[key] = body[key];
    return ok(true);
  }),
  'POST /api/user/update_info_v2': personal((_, { body }, world) => {
    if (!body?.token_otp) return refuse('Vui lòng xác thực OTP');
    world.informationUpdated = true;
    return ok(true);
  }),
  'POST /api/user/checkstatus': personal((_, __, world) =>
    ok({ need_update: world.informationUpdated ? 0 : 1 }),
  ),
  'POST /api/user/force-update': personal(heard),

  'POST /api/user/listcardpayment': personal(({ userId }, _, world) => ok(cardsOf(world, userId))),
  'POST /api/user/deleteCard': personal(({ userId }, { body }, world) => {
    const cards = cardsOf(world, userId);
    const at = cards.findIndex(({ id }) => String(id) === String(body?.id));
    if (at < 0) return refuse('Không tìm thấy thẻ');
    cards.splice(at, 1);
    return ok(true);
  }),
  'POST /api/user/cancelautopay': personal(({ userId }, { body }, world) => {
    for (const card of cardsOf(world, userId)) {
      card.listPhone = card.listPhone.filter(({ isdn }) => isdn !== body?.phone);
    }
    return ok(true);
  }),

  'POST /api/auth/getlistprovince': () =>
    ok(placesIn('TT').map(({ id, name }) => ({ province_code: String(id), province: name }))),
  'POST /api/others/getlistdistricts': ({ body }) => ok(coded('QH', body?.province_code)),
  'POST /api/others/getlistwards': ({ body }) => ok(coded('PX', body?.district_code)),
  'POST /api/others/getlistjobs': () =>
    ok(
      ['Học sinh, sinh viên', 'Nhân viên văn phòng', 'Kinh doanh tự do', 'Khác'].map((name, i) => ({
        code: String(i + 1),
        name,
      })),
    ),

  'POST /api/others/check-cmt': personal((_, { body }, world) => {
    const fault = faultOf(world, body?.file1_path);
    return fault ? refuse(fault) : ok({ cmtInfo: identityCard });
  }),
  'POST /api/others/verify-face': personal((_, { body }, world) => {
    const fault = faultOf(world, body?.file3_path);
    return fault ? refuse(fault) : ok({ verifyResult: { faceSim: 96.4, isMatch: true } });
  }),
};
