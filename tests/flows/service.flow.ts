import { show } from '../away';
import { arrive, enter, goBack, openRoute, press, see, until } from '../enter';
import { flow, type Flow, type Stage } from '../flow';

/**
 * The service isn't always as the local back end plays it: whoever runs it takes a way to pay off, ends a contest or
 * pauses the assistant, and its servers say other things. What can still be tapped then leads somewhere, or says why not.
 */
interface Row {
  /** Completes "where …, …". */
  name: string;
  /** The remote configuration of that service, as far as it is another one. */
  config?: Record<string, unknown>;
  /** The same of the game's settings. */
  doveConfig?: Record<string, unknown>;
  /** What else it holds or answers. */
  before?: (stage: Stage) => unknown;
  /** Where the subscriber goes. */
  route?: [name: string, params?: object];
  /** What is seen and pressed there, and what the books say. */
  there: (stage: Stage) => Promise<unknown>;
  more?: Pick<Flow, 'expectErrors' | 'limit'>;
}

/** The service takes other settings while the app is open; it hears of them when its user comes back to it. */
export async function resettle({ page, standin }: Stage, config: Record<string, unknown>) {
  Object.assign((standin.world.config ??= {}), config);
  const asked = () => standin.requests.filter(({ path }) => path.endsWith('/auth/getconfig')).length;
  const before = asked();
  for (const state of ['hidden', 'visible']) await page.evaluate(show, state);
  await until(() => asked() > before);
}

const rows: Row[] = [
  {
    name: 'the contest’s news are slower than one of them, that one keeps its words and its button',
    route: ['CommunityNotificationListScreen'],
    async there({ page, standin }) {
      await see(page, 'Quà tuần 2 đã mở!');
      await goBack(page);
      const release = standin.hold(({ path }) => path.endsWith('/notification/my'));
      await openRoute(page, 'CommunityNotificationListScreen');
      await press(page, /^Chưa đọc. Quà tuần 2 đã mở!\./);
      await see(page, 'Trà sữa, kem, bánh của đối tác');
      release();
      const isRenewed = () => !velkor.store.getState().community.notification.notifications[0].content;
      await until(() => page.evaluate(isRenewed));
      await see(page, 'Trà sữa, kem, bánh của đối tác');
      await press(page, 'Thu thập quà');
      await arrive(page, 'CommunityGiftStoreScreen');
    },
  },
];

export default rows.map(({ name, config, doveConfig, before, route, there, more }) =>
  flow(
    `where ${name}`,
    async (stage) => {
      Object.assign(stage.standin.world, { ...(config && { config }), ...(doveConfig && { doveConfig }) });
      await before?.(stage);
      await enter(stage);
      if (route) await openRoute(stage.page, ...route);
      await there(stage);
    },
    more,
  ),
);
