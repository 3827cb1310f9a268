import { isSuccess } from './isSuccess';

it.each([
  ['a main reply', { errors: null, data: [] }, true],
  ['a login that wants a code', { errors: null, data: null, status: 2 }, true],
  ['errors', { errors: [{ message: 'Sai mã' }], data: null }, false],
  ['a quiet transport failure', { status: 'error', errors: null, message: null, code: 503 }, false],
  ['a refused session', { data: null, errors: [] }, false],
  ['an empty list of errors with data', { data: [], errors: [] }, true],
  ['a main reply without errors', { data: { id: 1 } }, true],
  ['a chat reply', { result: 'success' }, true],
  ['a failed chat reply', { result: 'failed', reason: 'x' }, false],
  ['a game reply', { status: 0 }, true],
  ['a game reply in text', { status: '0' }, true],
  ['a failed game reply', { status: 1 }, false],
  ['a reply of no known form', { message: 'ok' }, false],
  ['an empty body', '', false],
  ['nothing', null, false],
])('%s', (_, reply, expected) => expect(isSuccess(reply as never)).toBe(expected));
