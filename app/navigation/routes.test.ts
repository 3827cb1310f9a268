import { routes } from './routes';

// It draws on a canvas as soon as it loads, and there is none here.
jest.mock('@/platform/lottie', () => ({ __esModule: true, default: () => null }));

test('every route of the root stack is there, and every built screen loads', async () => {
  expect(Object.keys(routes)).toHaveLength(192);
  for (const [name, route] of Object.entries(routes)) {
    if (!route.load) continue;
    const module = (await route.load()) as { default: unknown };
    expect([name, typeof module.default]).toEqual([name, 'function']);
  }
});
