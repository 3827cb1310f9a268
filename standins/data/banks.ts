const bank = (
  id: number,
  code: string,
  name: string,
  more: { type?: string; token?: string; icon?: string } = {},
) => ({
  id,
  code,
  name,
  /** "1": an international card. */
  type: more.type ?? '0',
  /** "1": the card may be saved for later top-ups. */
  token: more.token ?? '0',
  bankGate: 'VELKORPAY',
  bankIcon: more.icon ?? '',
});

const saves = { token: '1' };

export const bankList = [
  bank(41, 'VNPAYQR', 'VNPAY-QR'),
  bank(20, 'VCB', 'Ngân hàng TMCP Ngoại thương Việt Nam'),
  bank(26, 'BIDV', 'Ngân hàng TMCP Đầu tư và Phát triển Việt Nam'),
  bank(27, 'VIETINBANK', 'Ngân hàng TMCP Công Thương Việt Nam'),
  bank(37, 'AGRIBANK', 'Ngân hàng Nông nghiệp và Phát triển Nông thôn Việt Nam'),
  bank(17, 'TCB', 'Ngân hàng TMCP Kỹ Thương Việt Nam', saves),
  bank(8, 'MB', 'Ngân hàng TMCP Quân Đội'),
  bank(2, 'ACB', 'Ngân hàng TMCP Á Châu', saves),
  bank(23, 'VPB', 'Ngân hàng TMCP Việt Nam Thịnh Vượng', saves),
  bank(15, 'STB', 'Ngân hàng TMCP Sài Gòn Thương Tín', saves),
  bank(18, 'TPB', 'Ngân hàng TMCP Tiên Phong'),
  bank(33, 'VISA', 'Thẻ quốc tế VISA', { type: '1', token: '1' }),
  bank(36, 'MASTERCARD', 'Thẻ quốc tế MasterCard', { type: '1', token: '1' }),
];
