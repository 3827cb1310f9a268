import { logIn } from '../../../../tests/logIn';
import { withStandin } from '../../../../tests/withStandin';
import { clipboard } from '@/platform/clipboard';
import { Toast } from '@/services/Toast';
import { copyOffer } from './useReferral';

const standin = withStandin();

test('an offer is never passed on without the code that credits its sender', async () => {
  logIn(standin());
  const copied = jest.spyOn(clipboard, 'setText').mockResolvedValue(true);
  const said = jest.spyOn(Toast, 'show').mockImplementation(() => {});
  standin().order('/s2s/profile', { drop: true });
  await copyOffer('PACKAGE', 'VK90');
  expect([copied.mock.calls.length, said.mock.calls.length]).toEqual([0, 1]);
  await copyOffer('PACKAGE', 'VK90');
  expect(copied.mock.calls[0][0]).toMatch(/VK90\?ref=.+/);
});
