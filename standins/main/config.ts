import { createHash, randomInt } from 'node:crypto';
import { bankList } from '../data/banks';
import { HINTS } from '../chat/assistantAnswers';
import { card } from '../data/pictures';
import { devSettings } from '../devSettings';
import { sceneUrl } from '../game/art';
import { termsAndConditions } from '../pages/terms';
import { ok, RawReply, type Routes, type StandinRequest } from '../http';
import type { UploadedFile } from '../parseBody';
import type { World } from '../world';
import { exclusive, replacing } from './packages';

declare module '../world' {
  interface World {
    /** Laid over the remote configuration. */
    config?: Record<string, unknown>;
    uploads?: (UploadedFile | null)[];
  }
}

const { captchaSuffix } = devSettings(0);

const remoteConfig = {
  inReview: 'false',
  disableVoucher: 'false',
  disableExchangePoint: 0,
  disableAutopay: 0,
  url_add_phone_auto_pay: 'api://autopay/card?phone={{$phone}}',
  web_addCard_return_url_succ: '/autopay/added',
  is_esim_disabled: 0,
  is_order_cancelable: 1,
  activateSIMOff: 0,
  contractHTMLLink: 'cms://pages/contract',
  nctEnabled: 1,
  communityEnabled: 1,
  newPakoAI: 1,
  pakoAIImage: '1',
  chatgpt_message_hints: JSON.stringify(HINTS),
  miniAppId_DECISION_MAKER: 202,
  packagePhoneDetailChonsoClient: exclusive.join(','),
  danhSachGoiKhongCanHuy: replacing.join(','),
  SALE_TOP_UP: 1,
  topupZorbitRewards: JSON.stringify([
    { amount: 50000, zorbit: 100, bg: sceneUrl('topUpOffer50') },
    { amount: 100000, zorbit: 250, bg: sceneUrl('topUpOffer100') },
    { amount: 200000, zorbit: 600, bg: sceneUrl('topUpOffer200') },
    { amount: 500000, zorbit: 2000, bg: sceneUrl('topUpOffer500') },
  ]),
  paymentMethods: JSON.stringify([
    { type: 'QR', name: 'VNPAY QR', image: 'icVnpays' },
    { type: 'MOMO', name: 'Ví MOMO', image: 'icMomo' },
    { type: 'ATM', name: 'Thẻ ATM nội địa', image: 'icCard' },
    { type: 'VISA', name: 'Thẻ quốc tế', image: 'icCreditCard' },
    { type: 'COD', name: 'Thanh toán khi nhận hàng', image: 'icCash' },
  ]),
  hinh_thuc_giao_hang: JSON.stringify([{ type: 'SHIP' }, { type: 'OFFLINE' }]),
  esim_device_list: JSON.stringify([
    {
      Apple: {
        devices: ['iPhone 15, 15 Plus, 15 Pro', 'iPhone 14, 14 Plus, 14 Pro', 'iPhone SE 2022'],
        note: 'Trừ máy bản Trung Quốc',
      },
    },
    { Samsung: { devices: ['Galaxy S24, S24+, S24 Ultra', 'Galaxy Z Flip5, Z Fold5'] } },
    { Google: { devices: ['Pixel 8, 8 Pro', 'Pixel 7, 7 Pro'] } },
  ]),
  termsAndConditions,
  rtcCallConfig: JSON.stringify({ iceServers: [], iceCandidatePoolSize: 20 }),
  rtcActiveConfig: JSON.stringify({ iceServers: [], iceCandidatePoolSize: 10 }),
};

const banners = {
  home_gallery: [
    { id: 3, image: sceneUrl('banner3'), link: 'velkor://?action=VIZ2025' },
    { id: 1, image: sceneUrl('banner1'), link: 'velkor://?action=topUpScreen&amount=50000' },
    { id: 2, image: sceneUrl('banner2'), link: 'velkor://?action=serviceTab' },
  ],
  home_banner: [{ id: 4, image: card('🎉', '#F29F05'), link: '' }],
};

const SIGNS = 'abcdefghkmnpqrstuvwxyz23456789';
const INKS = ['#3043A0', '#B61A78', '#0071CE', '#725FE8', '#0B6B61', '#B2530B'];
const between = (from: number, to: number) => randomInt(from, to + 1);

/** Signs that people can tell apart, each in its own ink, between two lines and some dust. */
const drawCaptcha = (answer: string[]) => {
  const dust = Array.from(
    { length: 28 },
    () =>
      `<circle cx="${between(4, 346)}" cy="${between(4, 96)}" r="${between(1, 3)}" fill="${INKS[between(0, 5)]}" opacity=".18"/>`,
  );
  const lines = [0, 1].map(
    () =>
      `<path d="M20 ${between(30, 70)}C110 ${between(0, 40)} 220 ${between(60, 100)} 330 ${between(30, 70)}" stroke="#3043A0" stroke-opacity=".45" stroke-width="2" fill="none"/>`,
  );
  const signs = answer.map((sign, i) => {
    const x = 60 + i * 46;
    const y = between(52, 68);
    return `<text x="${x}" y="${y}" font-size="44" font-family="sans-serif" font-weight="bold" fill="${INKS[i]}" transform="rotate(${between(-16, 16)} ${x + 12} ${y - 14})">${sign}</text>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 350 100">${dust.join('')}${signs.join('')}${lines.join('')}</svg>`;
};

/** Signatures come as text. */
const fromText = (text: string): UploadedFile | null => {
  const [, type, data] = /^data:([^;]+);base64,(.*)$/.exec(text) ?? [];
  return data ? { name: 'drawing', type, content: Buffer.from(data, 'base64') } : null;
};

/** Uploads are kept while the back end runs, so that a picture that was sent can be looked at. */
const stored = ({ body }: StandinRequest, world: World) => {
  const texts = JSON.parse(body?.fields?.file_content ?? '[]') as string[];
  const files = [...(Object.values(body?.files ?? {}) as UploadedFile[]), ...texts.map(fromText)];
  const uploads = (world.uploads ??= []);
  return ok(
    files.map((file) => {
      const index = uploads.push(file) - 1;
      return file ? `cms://uploads/${index}` : `${card('🪪', '#DDE6FF')}?upload=${index}`;
    }),
  );
};

export const routes: Routes = {
  'POST /api/auth/getconfig': (_, world) => ok({ ...remoteConfig, ...world.config }),
  'POST /api/banner/get-list': () => ok(banners),
  'POST /api/user/getbankslist': () => ok(bankList),
  'POST /api/common/get-captcha': () => {
    const answer = Array.from({ length: 5 }, () => SIGNS[randomInt(SIGNS.length)]);
    const text = createHash('sha256')
      .update(answer.join('') + captchaSuffix)
      .digest('hex');
    return ok(drawCaptcha(answer), { text });
  },
  'GET /uploads/:index': ({ host, params }, world) => {
    const file = host === 'content' && world.uploads?.[Number(params.index)];
    if (!file) return new RawReply(404, '');
    // The pictures that are lent to computers without a camera are drawings, whatever they are called.
    const isDrawing = file.content.subarray(0, 4).toString() === '<svg';
    return new RawReply(200, file.content, { 'content-type': isDrawing ? 'image/svg+xml' : file.type });
  },
  'POST /cms/user/upload': stored,
  'POST /api/others/upload-v2': stored,
};
