import { failed, ok, refuse, success, textOf, type Routes, type StandinRequest } from '../http';
import { faultOf } from '../phone/identityPictures';
import type { World } from '../world';

const CODE = '1234';
/** The agent turns this identity number down; one that ends in 9 already holds a number of the brand. */
const REFUSED_CALL = 'call-refused';
const HOLDS_NUMBER = /9$/;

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

const read = ({ body }: StandinRequest, world: World) => {
  const fault = faultOf(world, body?.image_front);
  if (fault) return refuse(fault);
  return body?.image_front ? ok(document) : refuse('Không đọc được giấy tờ, bạn chụp lại nhé');
};
const compare = ({ body }: StandinRequest, world: World) =>
  body?.image_portrait && !faultOf(world, body.image_portrait)
    ? ok({ verifyResult: { faceSim: 96.4, isMatch: true } })
    : refuse('Khuôn mặt chưa khớp với giấy tờ, bạn thử lại nhé');
const sameCode = (otp: unknown) => String(otp) === CODE;

const activated = (world: World): string[] => (world.activated ??= []);

export const routes: Routes = {
  'POST /api/hoamang/check-order-code': ({ body }, world) => {
    const { phone, serial, orderCode } = body ?? {};
    if (!/^\d{6,20}$/.test(textOf(serial)))
      return refuse('Số serial chưa đúng, bạn kiểm tra lại trên SIM nhé');
    if (activated(world).includes(phone)) return refuse('Thuê bao này đã được kích hoạt');
    return ok({
      orderCode: orderCode || 'VK26120001',
      custEmail: 'minhanh@example.com',
      simType: 'PHY',
      infoOCR: null,
      infoEKyc: null,
      infoVideoCallConfirm: { statusConfirm: 0 },
      lstOrderMsisdn: [{ msisdn: phone, subsType: 1, simType: 'PHY', serialNumber: serial }],
    });
  },
  'POST /api/hoamang/check-cmt': read,
  'POST /api/hoamang/verify-face': compare,
  'POST /api/hoamang/check-require-otp': ({ body }) =>
    ok({ verifyOTP: HOLDS_NUMBER.test(String(body?.idNumber)) }),
  'POST /api/hoamang/request-otp': () => ok(true),
  'POST /api/hoamang/verify-otp': ({ body }) =>
    sameCode(body?.otp) ? ok(true) : refuse('Mã OTP không đúng'),
  'POST /api/hoamang/request-call-verify': ({ body }) =>
    ok({ id: body?.orderCode === REFUSED_CALL ? REFUSED_CALL : `call-${Date.now()}`, iceServer: [] }),
  'POST /api/hoamang/check-status-call': ({ body }) =>
    body?.call_id === REFUSED_CALL ? refuse('Nhân viên từ chối xác thực', 0) : ok({ status: 1 }),
  'POST /api/hoamang/request-register': ({ body }, world) => {
    if (!body?.image_sign) return refuse('Hợp đồng chưa được ký');
    activated(world).push(body.phone);
    return ok({ status: 'PENDING' });
  },

  'POST /api/xac-minh-qua/ocr': read,
  'POST /api/xac-minh-qua/verify-face': compare,
  'POST /api/xac-minh-qua/request-otp': () => success(),
  'POST /api/xac-minh-qua/verify-otp': ({ body }) =>
    sameCode(body?.otp) ? success() : failed('Mã OTP không đúng'),
  'POST /api/xac-minh-qua/confirm': ({ body }) =>
    body?.signUrl ? ok(true) : refuse('Hợp đồng chưa được ký'),
};
