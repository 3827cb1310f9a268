import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { contacts } from '@/platform/contacts';
import { store } from '@/store/store';
import { BaseIcons } from '@/theme/BaseIcons';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import DoveCustomTextInput from './DoveCustomTextInput';

const show = (element: ReactElement) =>
  render(
    <Provider store={store}>
      <ThemeContextProvider>{element}</ThemeContextProvider>
    </Provider>,
  );
afterEach(() => {
  cleanup();
  globalThis.permissionStates = undefined;
});

test('a password hides until its eye is pressed; a date field opens its calendar only with a press handler', () => {
  show(
    <>
      <DoveCustomTextInput title="Mật khẩu" type="password" value="abc" />
      <DoveCustomTextInput title="Ngày" useCalendar suffixIcon={BaseIcons.icCalendar} />
    </>,
  );
  const field = screen.getByLabelText('Mật khẩu');
  expect(field).toHaveProperty('type', 'password');
  fireEvent.click(screen.getByLabelText('Hiện mật khẩu'));
  expect(field).toHaveProperty('type', 'text');
  // No keyboard changes what is seen and stored.
  expect(['autocapitalize', 'autocorrect'].map((name) => field.getAttribute(name))).toEqual(['none', 'off']);
  fireEvent.click(screen.getByLabelText('Chọn ngày'));
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('the contact button reports refusals and wrong numbers, and nothing when the user gives up', async () => {
  const heard: unknown[] = [];
  show(
    <DoveCustomTextInput
      type="contact"
      onErrorPhone={(reason) => heard.push(reason)}
      onActionDone={({ number, name }) => heard.push([number, name])}
    />,
  );
  const pick = jest.spyOn(contacts, 'pick');
  const press = () => act(async () => void fireEvent.click(screen.getByLabelText('Chọn từ danh bạ')));
  const saved = (number: string) => ({ name: 'An', emails: [], phoneNumbers: [{ number, type: '' }] });

  globalThis.permissionStates = { contacts: 'blocked' };
  await press();
  expect([heard.splice(0), pick.mock.calls.length]).toEqual([['Permission Denied!'], 0]);

  globalThis.permissionStates = undefined;
  pick.mockResolvedValueOnce(null);
  await press();
  pick.mockRejectedValueOnce(new Error('already open'));
  await press();
  expect(heard).toEqual([]);
  pick.mockResolvedValueOnce(saved('0912 345 678'));
  await press();
  pick.mockResolvedValueOnce(saved('1900'));
  await press();
  expect(heard).toEqual([['+84912345678', 'An'], 'Số điện thoại không hợp lệ', ['1900', 'An']]);
});
