import { fireEvent, screen } from '@testing-library/react';
import { showScreen } from '../../../../../tests/showScreen';
import { ContactUtils } from './ContactUtils';
import DoveAddFriend from './DoveAddFriend';

jest.mock('@/services/askForContacts', () => ({ askForContacts: async () => 'granted' }));

test('the cross of the search takes the words away and brings everybody back', async () => {
  const person = (familyName: string, givenName: string) => ({
    name: givenName,
    familyName,
    givenName,
    emails: [],
    phoneNumbers: [],
  });
  jest.spyOn(ContactUtils, 'getAllContacts').mockResolvedValue([person('', 'Lan'), person('Trần', 'Văn')]);
  showScreen(DoveAddFriend);
  const found = () => screen.getAllByText('Chọn').length;
  await screen.findByText('Lan');
  const field = screen.getByLabelText<HTMLInputElement>(/^Nhập từ khoá/);
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value: 'tran' } });
  expect(found()).toBe(1);
  fireEvent.mouseDown(screen.getByLabelText('Xoá chữ đã nhập'));
  expect([field.value, found()]).toEqual(['', 2]);
});
