import { sendHttp } from '@/platform/network/sendHttp';
import { withStandin } from '../../../tests/withStandin';
import { packageList } from './packageList';

withStandin();

test('the pictures that the built-in packages name exist', async () => {
  const named = packageList.flat().flatMap(({ promotionIcons }) => promotionIcons.split(','));
  expect(named).not.toHaveLength(0);
  for (const url of new Set(named))
    expect(await sendHttp({ method: 'get', url })).toMatchObject({ status: 200 });
});
