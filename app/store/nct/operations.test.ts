import { withStandin } from '../../../tests/withStandin';
import { store } from '../store';
import { thunkGetNct } from './operations';

const standin = withStandin();
const load = async (body?: object) => {
  if (body) standin().order('/playlist/charts', { body });
  await store.dispatch(thunkGetNct());
  return store.getState().nct.audioList.map(({ key }) => key);
};

it('plays the charts one after the other, in whatever form they come', async () => {
  expect(await load()).toEqual([1, 2, 3, 4, 5, 6, 7].map((i) => `track${i}`));
  const items = [{ key: 'a' }, null, { key: 'b' }];
  expect(
    await load({ errors: null, data: { vn: { items }, none: {}, us: { items: [{ key: 'c' }] } } }),
  ).toEqual(['a', 'b', 'c']);
  expect(await load({ errors: [{ message: 'Lỗi' }], data: null })).toHaveLength(3);
  expect(await load({ errors: null })).toEqual([]);
});
