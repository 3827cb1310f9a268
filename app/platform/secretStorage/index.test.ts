import { webcrypto } from 'node:crypto';
import { TextDecoder } from 'node:util';
import { entries } from '../storage/entries';
import type { secretStorage } from './index.web';

it('looks for its key anew after the browser has kept its database shut for a moment', async () => {
  Object.defineProperty(globalThis, 'crypto', { value: webcrypto, configurable: true });
  Object.assign(globalThis, { TextDecoder });
  jest.spyOn(entries, 'get').mockRejectedValueOnce(new Error('shut'));
  const safe = jest.requireActual<{ secretStorage: typeof secretStorage }>('./index.web').secretStorage;
  expect(await safe.getItem('session')).toBeNull();
  await safe.setItem('session', 'personal');
  expect(await safe.getItem('session')).toBe('personal');
});
