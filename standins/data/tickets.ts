import { constants, generateKeyPairSync, publicEncrypt } from 'node:crypto';
import dayjs from 'dayjs';
import { now } from '../clock';
import { sceneUrl } from '../game/art';

let pair: { publicKey: string; privateKey: string } | undefined;

/** What the local ticket office seals its addresses with; short, since nothing depends on it. */
export const ticketKey = () =>
  (pair ??= generateKeyPairSync('rsa', {
    modulusLength: 1024,
    publicKeyEncoding: { type: 'pkcs1', format: 'pem' },
    privateKeyEncoding: { type: 'pkcs1', format: 'pem' },
  }));

const sealed = (address: string) =>
  publicEncrypt(
    { key: ticketKey().publicKey, padding: constants.RSA_PKCS1_PADDING },
    Buffer.from(address),
  ).toString('base64');

const event = (title: string, scene: string, days: number) => ({
  title,
  images: { '1x': sceneUrl(`event-${scene}`) },
  stock: 126,
  note: 'Xem sơ đồ chỗ ngồi và giờ mở cổng tại https://velkor.example/saobang',
  info: {
    content: 'Đêm nhạc ngoài trời cho hội bạn Velkor: ba ban nhạc, một hồ nước và cả bầu trời sao băng.',
    date: dayjs(now()).add(days, 'day').format('DD/MM/YYYY'),
    address: 'Sân vận động Hồ Trăng Non, cổng số 2',
    expire: `1800 - ${dayjs(now())
      .add(days - 1, 'day')
      .format('DD/MM/YYYY')}`,
    note: 'Mang theo CCCD và có mặt trước giờ diễn 30 phút nhé!',
  },
});

/** Tickets of a new subscriber: one to check in, one that is a page, and one that came too late. */
export const newTickets = () => [
  {
    transactionId: 601,
    status: 0,
    gift: { ...event('Đêm nhạc sao băng bên hồ Trăng Non', 'concert', 9), codeDisplay: 'QRCODE' },
  },
  {
    transactionId: 602,
    status: 0,
    gift: {
      ...event('Ngày hội Pako', 'fair', 12),
      codeDisplay: 'ENCRYPTED_URL',
      giftCode: 'VELKOR_TICKET_VIP',
    },
  },
  {
    transactionId: 603,
    status: 0,
    gift: { ...event('Chợ phiên mùa đông', 'market', -2), codeDisplay: 'QRCODE' },
  },
];

/** What a ticket gets when its owner checks in. */
export const ticketCode = ({ transactionId, gift }: Record<string, unknown>) =>
  (gift as { codeDisplay: string }).codeDisplay === 'ENCRYPTED_URL'
    ? sealed(`https://velkor.example/ve/${String(transactionId)}`)
    : `VE-${String(transactionId)}-2026`;
