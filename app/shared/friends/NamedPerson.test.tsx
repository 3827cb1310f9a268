import { fireEvent, screen, waitFor } from '@testing-library/react';
import { openNamed } from '@/navigation/openNamed';
import { untyped } from '@/navigation/moves';
import DoveAddFriendScreen from '@/screens/dove/chat/friends/DoveAddFriendScreen';
import { logIn } from '../../../tests/logIn';
import { showScreen } from '../../../tests/showScreen';
import { withStandin } from '../../../tests/withStandin';

const standin = withStandin();

/** The screen as a link opens it. */
function follow(fields: object) {
  const navigate = jest.spyOn(untyped, 'navigate').mockImplementation(() => {});
  openNamed('DoveAddFriendScreen', fields, { writer: 'outside' });
  const route = { params: navigate.mock.calls.at(-1)?.[1] };
  showScreen(() => <DoveAddFriendScreen {...({ route } as Parameters<typeof DoveAddFriendScreen>[0])} />);
}

beforeEach(() => logIn(standin()));

test("a link's name for a number is nobody's: the server tells whose it is", async () => {
  follow({ id: '100202', fullname: 'Lê Thu Lan', phone: '0795123190' });
  await screen.findByText('Lý Gia Hân');
  expect(screen.queryByText('Lê Thu Lan')).toBeNull();
  fireEvent.click(screen.getByText('Gửi lời mời'));
  await waitFor(() => {
    const request = standin().requests.find((one) => one.path.endsWith('/friend/add'));
    expect(String((request?.body as { phone?: string })?.phone)).toMatch(/795123190$/);
  });
});

test.each([[{ phone: '0999999999' }], [{ phone: '0912345678' }], [{ fullname: 'Lan' }]])(
  'nobody is asked whom the server does not know, nor oneself: %j',
  async (fields) => {
    follow(fields);
    await screen.findByText('Không tìm thấy người này trên Velkor.');
    expect(screen.queryByText('Gửi lời mời')).toBeNull();
  },
);
