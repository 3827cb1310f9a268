import { fireEvent, render, screen } from '@testing-library/react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { settings } from '@/constants/settings';
import * as linkPreview from '@/platform/linkPreview';
import * as opener from '@/platform/openAddress';
import MessageText, { LinkPreview } from './MessageText';

beforeAll(() => void (GlobalSettings.isDoveVersion = true));
jest.mock('@/platform/linkPreview');
jest.mock('@/platform/openAddress');

test.each([
  ['Https://velkor.vn nha', 'Https://velkor.vn'],
  ['Xem (www.velkor.vn).', 'https://www.velkor.vn'],
])('%s leads to %s', (text, address) => {
  render(<MessageText text={text} />);
  fireEvent.click(screen.getByRole('link'));
  expect(opener.openAddress).toHaveBeenLastCalledWith(address);
});

test('thousands of links are a text: drawing each would hold up whoever opens the conversation', () => {
  const text = 'www.a '.repeat(8000);
  const { container } = render(<MessageText text={text} />);
  expect([container.textContent, screen.queryAllByRole('link')]).toEqual([text, []]);
});

test('nothing is asked for over http because a friend has sent a link', async () => {
  const { secure } = settings;
  Object.assign(settings, { secure: true });
  const page = { title: 'Nhà', image: 'http://192.168.1.1/reboot' };
  const readPage = jest.spyOn(linkPreview, 'readPage').mockResolvedValue(page);
  const { container } = render(<LinkPreview url="Http://192.168.1.1/admin" />);
  await screen.findByText('Nhà');
  expect(readPage).toHaveBeenCalledWith('https://192.168.1.1/admin');
  expect(container.querySelector('img')?.src).toBe('https://192.168.1.1/reboot');
  Object.assign(settings, { secure });
});
