import { NO_CONTACT_PHONE, NO_EMAIL } from '@/store/activation/ActivationSubscriberSlice';
import { cardOf, contractFields, readConsent, receiptFields, withFields } from './documents';

const card = {
  fullName: 'Nguyễn An',
  birthday: '05/08/1990',
  gender: 'N/A',
  idNumber: '001',
  issueBy: 'Cục & Sở',
  address: 'Huế',
};
const held = {
  contactPhone: NO_CONTACT_PHONE,
  email: NO_EMAIL,
  subscriberInfo: {},
  check4: false,
  check5: true,
  check6: true,
};
const now = new Date(2025, 0, 3, 9, 5);

it('fills a contract with what is known, and today stands for no date that is missing', () => {
  const fields = contractFields(card, held, '0795000111', undefined, now);
  expect(fields).toMatchObject({
    ngay_sinh: '05/08/1990',
    ngay_cap_CCCD: '',
    ngay_hoa_mang: '03/01/2025',
    gioi_tinh: '',
    dien_thoai: '',
    email: '',
    serial: '',
    chu_ki_ben_A: '',
    dongYSTT4: 0,
    dongYSTT5: 1,
  });
  const address = withFields('https://page.example/a?b=1', fields);
  expect(address).toContain('a?b=1&ten=Nguy%E1%BB%85n%20An&');
  expect(address).toContain('noi_cap_CCCD=C%E1%BB%A5c%20%26%20S%E1%BB%9F');
});

it('reads a good card that names its errors: none', () => {
  expect(cardOf({ cmt: { ...card, errors: null } })).toMatchObject(card);
  expect(cardOf({ cmt: { errors: [{ code: '00' }] } })).toEqual({});
});

it('dates a receipt by the moment and names a signature only when there is one', () => {
  const fields = receiptFields(card, held, '0912345678', undefined, now);
  expect(fields).toMatchObject({
    gio_bb: 9,
    phut_bb: 5,
    ngay_bb: 3,
    thang_bb: 1,
    nam_ky: 2025,
    ngay_cap_kh: '',
  });
  expect(fields).not.toHaveProperty('chu_ki_ben_B');
  expect(receiptFields(card, held, '', 'sign.png')).toHaveProperty('chu_ki_ben_B', 'sign.png');
});

it.each([
  ['{"dongYSTT2":false,"dongYSTT3":false}', { check2: false }],
  ['{"dongYSTT6":1}', { check6: true }],
  ['{"dongYSTT7":true}', null],
  ['{"foo":1}', null],
  ['{}', null],
  ['null', null],
  ['no JSON', null],
])('reads %s as %j', (text, consent) => expect(readConsent(text)).toEqual(consent));
