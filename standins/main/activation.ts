import { changeGift } from '../content/gifts';
import { failed, ok, refuse, success, textOf, type Routes, type StandinRequest } from '../http';
import { isConfirmed } from '../phone/agents';
import { faultOf } from '../phone/identityPictures';
import type { World } from '../world';

declare module '../world' {
  interface World {
    /** Who has shown card and face for which number. */
    identities?: Record<string, { infoOCR?: object; infoEKyc?: object }>;
    activated?: string[];
  }
}

const CODE = '1234';
/** Whose card this is holds a number of the brand already, and so does who activates a number that ends in 9. */
const HOLDS_NUMBER = /9$/;
/** These numbers are eSIMs that were ordered without an address for them. */
const ESIM = /222$/;

const document = {
  fullName: 'NGUYỄN MINH ANH',
  birthday: '15/08/2004',
  gender: 'Nữ',
  idNumber: '079304012345',
  issueDate: '20/09/2021',
  issueBy: 'Cục Cảnh sát QLHC về TTXH',
  address: '25 Nguyễn Huệ, Phường Bến Nghé, Quận 1, TP. Hồ Chí Minh',
  expiry: '15/08/2029',
};
const match = { verifyResult: { faceSim: 96.4, isMatch: true } };

/** Who has shown card and face for which number. */
const identities = (world: World): Record<string, { infoOCR?: object; infoEKyc?: object }> =>
  (world.identities ??= {});

const read = ({ body }: StandinRequest, world: World) => {
  const fault = faultOf(world, body?.image_front);
  if (fault) return refuse(fault);
  if (!body?.image_front) return refuse('Không đọc được giấy tờ, bạn chụp lại nhé');
  return ok(HOLDS_NUMBER.test(String(body.phone)) ? { ...document, idNumber: '079304012349' } : document);
};
const compare = ({ body }: StandinRequest, world: World) =>
  body?.image_portrait && !faultOf(world, body.image_portrait)
    ? ok(match)
    : refuse('Khuôn mặt chưa khớp với giấy tờ, bạn thử lại nhé');
const sameCode = (otp: unknown) => String(otp) === CODE;

const activated = (world: World): string[] => (world.activated ??= []);

export const routes: Routes = {
  'POST /api/hoamang/check-order-code': ({ body }, world) => {
    const { phone, serial, orderCode } = body ?? {};
    if (!/^\w{4,20}$/.test(textOf(serial)) || serial === '0000')
      return refuse('Số serial chưa đúng, bạn kiểm tra lại trên SIM nhé');
    if (activated(world).includes(phone)) return refuse('Thuê bao này đã được kích hoạt');
    const isEsim = ESIM.test(String(phone));
    const simType = isEsim ? 'ESIM' : 'PHY';
    const { infoOCR = null, infoEKyc = null } = identities(world)[phone] ?? {};
    return ok({
      orderCode: orderCode || 'VK26120001',
      custEmail: isEsim ? undefined : 'minhanh@example.com',
      simType,
      infoOCR,
      infoEKyc,
      infoVideoCallConfirm: { statusConfirm: isConfirmed(world, phone) ? 1 : 0 },
      lstOrderMsisdn: [{ msisdn: phone, subsType: 1, simType, serialNumber: serial }],
    });
  },
  'POST /api/hoamang/check-cmt': (request, world) => {
    const answer = read(request, world);
    identities(world)[request.body?.phone] = answer.errors ? {} : { infoOCR: answer.data as object };
    return answer;
  },
  'POST /api/hoamang/verify-face': (request, world) => {
    const answer = compare(request, world);
    const known = (identities(world)[request.body?.phone] ??= {});
    known.infoEKyc = answer.errors ? undefined : (answer.data as object);
    return answer;
  },
  'POST /api/hoamang/check-require-otp': ({ body }) =>
    ok({ verifyOTP: HOLDS_NUMBER.test(String(body?.idNumber)) }),
  'POST /api/hoamang/request-otp': () => ok(true),
  'POST /api/hoamang/verify-otp': ({ body }) =>
    sameCode(body?.otp) ? ok(true) : refuse('Mã OTP không đúng'),
  'POST /api/hoamang/request-register': ({ body }, world) => {
    if (!body?.image_sign) return refuse('Hợp đồng chưa được ký');
    activated(world).push(body.phone);
    return ok({ status: 'PENDING' });
  },

  'POST /api/xac-minh-qua/ocr': (request, world) => {
    const answer = read(request, world);
    const { image_front, image_back, transactionId } = request.body ?? {};
    if (!answer.errors)
      changeGift(world, transactionId, {
        ekycInfo: { ...(answer.data as object), images: { backImage: image_back } },
        verifyFace: { images: { frontImage: image_front } },
      });
    return answer;
  },
  'POST /api/xac-minh-qua/verify-face': (request, world) => {
    const answer = compare(request, world);
    const { image_front, image_portrait, transactionId } = request.body ?? {};
    if (!answer.errors)
      changeGift(world, transactionId, {
        status: 'WAITING_OTP',
        verifyFace: { images: { frontImage: image_front, liveImage: image_portrait } },
      });
    return answer;
  },
  'POST /api/xac-minh-qua/request-otp': () => success(),
  'POST /api/xac-minh-qua/verify-otp': ({ body }, world) => {
    if (!sameCode(body?.otp)) return failed('Mã OTP không đúng');
    changeGift(world, body.transactionId, { status: 'WAITING_USER_SIGN' });
    return success();
  },
  'POST /api/xac-minh-qua/confirm': ({ body }, world) => {
    // A set goes to whoever its winner names; for anything else they sign.
    if (!body?.signUrl && !body?.customerAddress)
      return { ...refuse('Biên bản chưa được ký'), result: 'failed' };
    changeGift(world, body.transactionId, { status: 'WAITING_ADMIN' });
    return ok(true, success());
  },
};
