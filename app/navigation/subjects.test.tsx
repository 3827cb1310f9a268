import { act } from '@testing-library/react';
import { showBlankScreens } from '../../tests/blankScreens';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { goBack, rootRoutes, untyped } from './moves';
import { routes, type Route } from './routes';

const rows = Object.entries(routes as object as Record<string, Route<'DoveThreadDetailScreen'>>);
const about = rows.flatMap(([name, { subject, resumes }]) =>
  // Of some there is only one.
  subject && subject !== 'none' && !resumes ? [name] : [],
);

/** What any route could be about. */
const params = (id: string) => {
  const of = {
    id,
    code: id,
    appId: id,
    chatId: id,
    packageCode: id,
    missionId: id,
    missionOrder: id,
    levelCode: id,
  };
  const records = ['callee', 'chat', 'app', 'mission', 'oldPackage', 'newPackage', 'levelUp', 'friend'];
  const ids = `
    id code url title type month visit signUrl keyword orderCode choosable threadId groupId
    partnerId petUserId clanEventId giftId cartId transactionId notificationId
    rewardHistoryId quizId searchText missionAction tabIndex`;
  return Object.fromEntries([
    ...ids
      .trim()
      .split(/\s+/)
      .map((key) => [key, id]),
    ...records.map((key) => [key, of]),
    ['link', of],
    ['exceptionIds', [id]],
  ]) as Record<string, unknown>;
};

const step = (move: () => void) => act(async () => move());

test('every screen keeps its subject, and back leads to it again', async () => {
  store.dispatch(AccountActions.enter({ userId: 1, apiSecret: 'a' }));
  GlobalSettings.gafType = 'VELKOR';
  showBlankScreens(['Start', 'Between', ...about]);
  const [one, other] = [params('1'), params('2')];
  for (const name of about) {
    await step(() => untyped.navigate(name, one));
    const { key } = rootRoutes().at(-1)!;
    await step(() => untyped.navigate('Between'));
    await step(() => untyped.navigate(name, other));
    const { params } = rootRoutes().at(-1)!;
    expect([name, params === other]).toEqual([name, true]);
    await step(() => goBack());
    expect([name, rootRoutes().at(-1)?.name]).toEqual([name, 'Between']);
    // The same subject leads back to its screen.
    await step(() => untyped.navigate(name, one));
    expect([name, rootRoutes().at(-1)?.key]).toEqual([name, key]);
    // In the place of a screen, another subject begins anew.
    await step(() => untyped.replace(name, { ...one }));
    expect([name, rootRoutes().at(-1)?.key]).toEqual([name, key]);
    await step(() => untyped.replace(name, other));
    expect(rootRoutes().map((route) => route.name)).toEqual(['Start', name]);
    expect([name, rootRoutes().at(-1)?.key]).not.toEqual([name, key]);
    await step(() => goBack());
  }
});
