import assert from 'node:assert/strict';
import { enter, inView, press, see, showStage } from '../enter';
import { flow } from '../flow';
import { finger } from '../finger';

export default flow(
  'a list loads on, asks again for what failed, is pulled to refresh, and its tab swiped away',
  async (stage) => {
    const { page } = stage;
    await enter(stage);
    await showStage(stage, 'TestListScreen');
    const row = (n: number) => inView(page.getByText(`Giao dịch ${n}`, { exact: true }));
    const touch = await finger(page);

    await press(page, 'Lỗi', 'tab');
    await press(page, 'Thử lại');
    await row(1).waitFor();
    assert.equal(await page.getByRole('button', { name: 'Thử lại' }).count(), 0);
    await touch.drag([200, 700], [0, -2000]);
    await press(page, 'Thử lại');
    await touch.drag([200, 700], [0, -2000]);
    await row(13).waitFor();

    await page.mouse.move(60, 500);
    await page.mouse.down();
    await page.mouse.move(340, 500, { steps: 12 });
    await page.mouse.up();
    await page.getByRole('tab', { name: 'Trống', selected: true }).waitFor();
    await see(page, 'Ở đây hơi trống trải ha');
    await row(13).waitFor({ state: 'detached' });

    await touch.drag([340, 500], [-280, 0]);
    await page.getByRole('tab', { name: 'Lỗi', selected: true }).waitFor();
    await page.getByRole('button', { name: 'Thử lại' }).waitFor();
    // Pulled down, the list asks again, too.
    await touch.drag([200, 300], [0, 300]);
    await row(1).waitFor();
  },
);
