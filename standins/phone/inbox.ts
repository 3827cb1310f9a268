import { now } from '../clock';
import { card } from '../data/pictures';
import type { Routes } from '../http';
import type { World } from '../world';

declare module '../world' {
  interface World {
    inbox?: ReturnType<typeof message>[];
  }
}

const HOUR = 3600;

const message = (
  id: string,
  hoursAgo: number,
  title: string,
  text: string,
  image: string,
  link?: string,
) => ({
  id,
  _id: id,
  date: Math.round(now() / 1000) - hoursAgo * HOUR,
  isRead: false,
  msg: {
    content: [
      {
        media: { url: image },
        title: { text: title },
        message: { text },
        action: {
          links: link
            ? [
                { text: 'Đóng', url: { ios: { text: '' } } },
                { text: 'Xem ngay', url: { ios: { text: link } } },
              ]
            : [],
        },
      },
    ],
  },
});

/** What the analytics service has sent to this phone. */
const inboxOf = (world: World): ReturnType<typeof message>[] =>
  (world.inbox ??= [
    message(
      'ct-1',
      1,
      'Cuối tuần nhân đôi Zorbit',
      'Nạp từ 50.000 đ trước tối Chủ nhật, Zorbit về ví gấp đôi.',
      card('💎', '#7A3FE0'),
      'velkor://?action=topUpScreen',
    ),
    message(
      'ct-2',
      30,
      'Pako có áo mới',
      'Ghé tủ đồ thử liền nha, áo chỉ ở lại đến hết mùa.',
      card('👕', '#0E8F9C'),
    ),
  ]);

export const routes: Routes = {
  'GET /phone/inbox': (_, world) => inboxOf(world),
  'GET /phone/inbox/read/:ids': ({ params: { ids } }, world) => {
    for (const one of inboxOf(world)) if (ids.split(',').includes(one.id)) one.isRead = true;
    return {};
  },
};
