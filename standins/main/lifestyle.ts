import dayjs from 'dayjs';
import { now } from '../clock';
import { heard, ok, refuse, type Routes, textOf } from '../http';
import { personal } from '../sessions';

declare module '../world' {
  interface World {
    consents?: Record<string, { status: unknown; updatedAt: string | null }>;
  }
}

const signs = [
  'Bạch Dương',
  'Kim Ngưu',
  'Song Tử',
  'Cự Giải',
  'Sư Tử',
  'Xử Nữ',
  'Thiên Bình',
  'Bọ Cạp',
  'Nhân Mã',
  'Ma Kết',
  'Bảo Bình',
  'Song Ngư',
];
const loves = [
  'Một tin nhắn bất ngờ làm bạn cười cả ngày',
  'Người ấy cần một lời hỏi thăm hơn là một món quà',
  'Ai đó đang để ý bạn nhiều hơn bạn nghĩ',
  'Nói thẳng điều mình muốn, chuyện sẽ nhẹ hẳn',
];
const moods = [
  'Đi bộ một vòng rồi hãy trả lời tin nhắn khó chịu kia',
  'Hôm nay hợp để nghe lại một bài hát cũ',
  'Ngủ sớm một hôm, mai bạn sẽ thấy khác',
];
const careers = [
  'Việc dở dang từ tuần trước xong gọn trong một buổi sáng',
  'Hỏi bạn bè một câu, đỡ mất cả buổi tự mò',
  'Đừng hứa thêm việc mới cho tới cuối tuần',
];

const COLOURS = ['Hồng san hô', 'Xanh bạc hà', 'Vàng nắng', 'Tím oải hương', 'Trắng sữa'];
const OUTLOOKS = ['Dễ như ăn kẹo', 'Cần thêm kiên nhẫn', 'Chốt trong hôm nay'];

/** Another one for each sign and day, the same the whole day long. */
const pick = (list: string[], i: number) => list[(dayjs(now()).date() + i) % list.length];
const scored = (list: string[], i: number) =>
  `${1 + ((dayjs(now()).date() * 7 + i * 11 + list.length) % 5)}-${pick(list, i)}`;

const letters = (text: unknown) => Array.from(textOf(text)).reduce((sum, c) => sum + c.charCodeAt(0), 0);

export const routes: Routes = {
  'POST /api/common/get-heroscope': () =>
    ok(
      signs.map((tenCung, i) => ({
        tenCung,
        tinhCam: scored(loves, i),
        tamTrang: scored(moods, i),
        suNghiep: scored(careers, i),
        saoHopCa: signs[(i + 4) % signs.length],
        mauMayMan: pick(COLOURS, i),
        soMayMan: String(1 + ((dayjs(now()).date() * 13 + i * 7) % 99)),
        damPhanThanhCong: pick(OUTLOOKS, i),
      })),
    ),
  'POST /api/common/get-love-numb': ({ body }) =>
    ok(body?.name ? 50 + ((letters(body.name) + letters(body.birthday)) % 50) : null),
  'POST /api/common/get-random-fact': () => ok('Một con vẹt có thể nhớ giọng của bạn mình nhiều năm.'),
  'POST /api/feedback/send': () => ok(true),

  'POST /api/nd13/check-phone': personal(({ userId }, _, world) =>
    // The seeded subscribers have agreed long ago; a test that wants the question sets the record.
    ok(world.consents?.[userId] ?? { status: 'ACCEPTED', updatedAt: '2026-01-05 09:00:00' }),
  ),
  'POST /api/nd13/otp': personal(() => ok(true)),
  'POST /api/nd13/verify-otp': personal(({ userId }, { body }, world) => {
    if (String(body?.otp) !== '1234') return refuse('Mã OTP không đúng');
    (world.consents ??= {})[userId] = {
      status: 'ACCEPTED',
      updatedAt: dayjs(now()).format('YYYY-MM-DD HH:mm:ss'),
    };
    return ok(true);
  }),
  'POST /api/nd13/update-status': personal(({ userId }, { body }, world) => {
    (world.consents ??= {})[userId] = {
      status: body?.status,
      updatedAt: dayjs(now()).format('YYYY-MM-DD HH:mm:ss'),
    };
    return heard();
  }),
};
