import type { OtherTabs } from './types';

interface Held {
  mode: LockMode;
  name: string;
  lose: () => void;
}

/** The locks that a browser's tabs share. Whoever steals one breaks it for its holder, be it themselves. */
function makeLocks() {
  const held = new Map<string, Held>();
  return {
    request: (
      name: string,
      { steal }: LockOptions,
      work: (lock: Lock | null) => Promise<never> | undefined,
    ) => {
      if (held.has(name) && !steal) return Promise.resolve(work(null));
      held.get(name)?.lose();
      return new Promise((_, fail) => {
        held.set(name, { name, mode: 'exclusive', lose: () => fail(new Error('stolen')) });
        void work({ name, mode: 'exclusive' });
      });
    },
  };
}

const openTab = () => {
  let tab: OtherTabs;
  jest.isolateModules(() => {
    tab = (jest.requireActual('./index.web') as { otherTabs: OtherTabs }).otherTabs;
  });
  return tab!;
};

const turn = () => new Promise((done) => setTimeout(done));

test('what a tab has taken stays its own until another tab takes it, also when it takes it again', async () => {
  Object.defineProperty(navigator, 'locks', { value: makeLocks(), configurable: true });
  const [one, other] = [openTab(), openTab()];
  const told = jest.fn();
  one.take('words');
  one.take('words');
  await turn();
  expect(one.isOurs('words', told)).toBe(true);
  expect(other.isOurs('words', told)).toBe(false);
  await turn();
  expect(told.mock.calls).toEqual([[false]]);

  other.take('words');
  await turn();
  expect([one.isOurs('words', told), other.isOurs('words', told)]).toEqual([false, true]);
});
