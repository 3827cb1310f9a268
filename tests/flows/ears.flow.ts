import { button } from '../enter';
import { flow } from '../flow';
import { hear, listen } from '../hearing';
import { tabTo } from '../keyboard';

export default [
  flow('by ear and keys a number is looked for that nobody has', async ({ page, app }) => {
    await listen(page);
    await page.goto(`${app}?open=DoveSearchSubscriberScreen`);
    await page.getByRole('radio').first().waitFor();
    await tabTo(page, 'Ô thứ 4');
    await page.keyboard.type('0000000');
    await button(page, 'Tìm số').waitFor();
    await tabTo(page, 'Tìm số', 60);
    await page.keyboard.press('Enter');
    await hear(page, 'Trong kho không còn số bạn tìm');
  }),
];
