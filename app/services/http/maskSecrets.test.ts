import { bodyText } from './bodyText';
import { maskReply, maskText } from './maskSecrets';

const MASK = '••••••';

test.each([
  ['a form body', 'user_id=7&refresh_key=r-1/2&x=1', `user_id=7&refresh_key=${MASK}&x=1`],
  [
    'an address',
    'https://a.example/play?token=abc&coin=3#top',
    `https://a.example/play?token=${MASK}&coin=3#top`,
  ],
  [
    'an address within an address',
    'velkor://?url=https%3A%2F%2Fa.example%3FverifyToken%3Dabc%26coin%3D3',
    `velkor://?url=https%3A%2F%2Fa.example%3FverifyToken%3D${MASK}%26coin%3D3`,
  ],
  [
    'the params of a screen in a header',
    '{"name":"MiniApp","params":"{\\"url\\":\\"https://a.example?verifyToken=abc\\"}"}',
    `{"name":"MiniApp","params":"{\\"url\\":\\"https://a.example?verifyToken=${MASK}\\"}"}`,
  ],
  ['a code that is a number', '{"phone":"0912","otp":1234}', `{"phone":"0912","otp":"${MASK}"}`],
  ['nothing secret', '{"mytoken":1,"text":"a=b"}', '{"mytoken":1,"text":"a=b"}'],
])('%s loses its secrets and keeps the rest', (_, text, masked) => {
  expect(maskText(text)).toBe(masked);
});

test('a reply that is one token tells nothing', () => {
  const reply = { errors: null, data: 'token-of-a-code' };
  expect(maskReply('https://a.example/api/auth/verifyotpfactor2', reply)).not.toContain('token-of-a-code');
  expect(maskReply('https://a.example/api/auth/other', reply)).toContain('token-of-a-code');
});

test('whatever a request carries can be told', () => {
  const form = new FormData();
  form.append('file', new File(['x'], 'avatar.png'));
  form.append('otp', '1234');
  const round: { self?: object } = {};
  round.self = round;
  expect([null, form, round, 7n].map(bodyText)).toEqual([
    'null',
    `{"file":"avatar.png","otp":"${MASK}"}`,
    '(không đọc được)',
    '(không đọc được)',
  ]);
});
