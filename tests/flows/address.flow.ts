import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, inView } from '../enter';
import { flow } from '../flow';

type Steer = {
  navigate: (name: string, params?: object) => void;
  navigation: { getRootState: () => { routes: object } };
};

const open = (page: Page, params: object) =>
  page.evaluate(
    (given) => (window as unknown as { velkor: Steer }).velkor.navigate('DoveAddressPickerScreen', given),
    params,
  );
const routes = (page: Page) =>
  page.evaluate(() =>
    JSON.stringify((window as unknown as { velkor: Steer }).velkor.navigation.getRootState().routes),
  );

export default [
  flow(
    'an address is picked down to the street and given to the screen that asked',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await open(page, { type: 'URBOX', isSpecificAddressRequired: true, backScreen: 'DoveHomeScreen' });
      const place = (name: string) => inView(page.getByRole('button', { name, exact: true }));
      const done = place('Hoàn thành');
      await inView(page.getByLabel('Tìm kiếm')).fill('ho chi');
      await place('TP. Hồ Chí Minh').click();

      // Wards that didn't come are no reason to go on without one.
      await place('Quận 3').waitFor();
      standin.order('/urboxAddress', { status: 500, body: '' });
      await place('Quận 3').click();
      await place('Thử lại').click();
      await place('Phường 9').click();
      const street = inView(page.getByLabel('Địa chỉ chi tiết'));
      await street.fill('   ');
      assert(await done.isDisabled(), 'blanks are no street');

      // Another province takes the ward with it; a district without wards needs none.
      await place('TP. Hồ Chí Minh').click();
      await place('Bà Rịa - Vũng Tàu').click();
      await place('Huyện Côn Đảo').click();
      await street.fill('12 Nguyễn Huệ');
      await done.click();
      await inView(page.getByText('Minh Anh', { exact: true }))
        .first()
        .waitFor();
      const state = await routes(page);
      assert(!state.includes('"name":"DoveAddressPickerScreen"'), 'the picker is still there');
      assert.match(state, /"name":"Huyện Côn Đảo".*"ward":null,"specificAddress":"12 Nguyễn Huệ"/);
    },
    { expectErrors: /500/ },
  ),
];
