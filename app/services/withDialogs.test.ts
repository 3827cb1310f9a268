import { appBridge } from './appBridge';
import { provideDialogs, withDialogs } from './withDialogs';

it('lets what comes before the dialogs wait for them, in its order', () => {
  const opened: string[] = [];
  withDialogs(() => opened.push('first'));
  withDialogs(({ dialogs }) => dialogs.showDoveSleepingDialog('SLEEPY'));
  expect(opened).toEqual([]);
  const dialogs = { showDoveSleepingDialog: (status: string) => opened.push(status) };
  provideDialogs({ dialogs, classicDialogs: {} } as never);
  withDialogs(() => opened.push('now'));
  expect(opened).toEqual(['first', 'SLEEPY', 'now']);
  expect(appBridge.dialogs).toBe(dialogs);
});
