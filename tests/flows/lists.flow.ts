import assert from 'node:assert/strict';
import { enter, inView, openRoute } from '../enter';
import { flow } from '../flow';
import { finger } from '../finger';

export default flow(
  'a list loads on, asks again for what failed, and its tab is swiped away',
  async (stage) => {
    const { page } = stage;
    await enter(stage);
    await openRoute(page, 'TestNavigatorScreen');
    await page.getByRole('button', { name: 'Test danh sách' }).click();
    const row = (n: number) => inView(page.getByText(`Giao dịch ${n}`, { exact: true }));
    const touch = await finger(page);

    await page.getByRole('tab', { name: 'Lỗi' }).click();
    await page.getByRole('button', { name: 'Thử lại' }).click();
    await row(1).waitFor();
    assert.equal(await page.getByRole('button', { name: 'Thử lại' }).count(), 0);
    await touch.drag([200, 700], [0, -2000]);
    await page.getByRole('button', { name: 'Thử lại' }).click();
    await touch.drag([200, 700], [0, -2000]);
    await row(13).waitFor();

    await touch.drag([60, 500], [280, 0]);
    await page.getByRole('tab', { name: 'Trống', selected: true }).waitFor();
    await inView(page.getByText('Ở đây hơi trống trải ha')).waitFor();
    await row(13).waitFor({ state: 'detached' });
  },
);
