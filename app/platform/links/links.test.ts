import { Linking } from 'react-native';
import { links } from './index.native';

const own = ['velkor://?action=MiniApp', 'https://app.invalid/app?action=homeTab'];
const logins = ['fb123://authorize?#state=a', 'com.googleusercontent.apps.1-a:/oauth2callback?code=b'];

test('what brings the user back to a login is no link to follow', async () => {
  const listen = jest.spyOn(Linking, 'addEventListener').mockReturnValue({ remove() {} } as never);
  const followed: string[] = [];
  links.onLink((address) => followed.push(address));
  for (const url of [...own, ...logins]) listen.mock.lastCall![1]({ url });
  expect(followed).toEqual(own);

  const launch = jest.spyOn(Linking, 'getInitialURL');
  const started = (url: string | null) => {
    launch.mockResolvedValueOnce(url);
    return links.initial();
  };
  expect(await Promise.all([own[0], logins[0], null].map(started))).toEqual([own[0], null, null]);
});
