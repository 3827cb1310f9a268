import { routes } from './routes';

test('every route of the root stack is there, and every built screen loads', async () => {
  expect(Object.keys(routes)).toHaveLength(192);
  for (const [name, route] of Object.entries(routes)) {
    if (!route.load) continue;
    const module = (await route.load()) as { default: unknown };
    expect([name, typeof module.default]).toEqual([name, 'function']);
  }
});
