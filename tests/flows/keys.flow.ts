import assert from 'node:assert/strict';
import { arrive, button, enter, escape, goBack, openRoute, see, until } from '../enter';
import { flow } from '../flow';
import { reached, tabTo } from '../keyboard';
import { unheard } from '../unheard';

export default flow(
  'the keys alone open the terms, agree, choose, and are not lost behind a dialog',
  async (stage) => {
    const { page } = stage;
    await enter(stage);
    await openRoute(page, 'DoveTopUpScreen', { card: 'bank' });
    await button(page, /^50\.000/).waitFor();
    await tabTo(page, '50.000');
    await page.keyboard.press('Enter');
    await page.getByRole('button', { name: /^50\.000/, pressed: true }).waitFor();
    assert.match(await reached(page), /^50\.000/, 'a press took the focus away');
    await tabTo(page, 'điều khoản');
    await page.keyboard.press('Enter');
    await arrive(page, 'DoveWebViewScreen');
    await goBack(page);
    const box = page.getByRole('checkbox');
    const before = await box.getAttribute('aria-checked');
    await tabTo(page, 'Tôi đồng ý');
    await page.keyboard.press('Space');
    await until(async () => (await box.getAttribute('aria-checked')) !== before);

    await openRoute(page, 'DoveMenuScreen');
    // A question of the phone's own gives the keys back, too.
    await tabTo(page, 'Mã giới thiệu');
    await page.keyboard.press('Enter');
    await button(page, 'Sao chép').waitFor();
    await tabTo(page, 'Đóng', 3);
    await page.keyboard.press('Enter');
    await until(async () => (await reached(page)).startsWith('Mã giới thiệu'));
    await tabTo(page, 'Đăng xuất');
    await page.keyboard.press('Enter');
    await see(page, 'Bạn có muốn đăng xuất không?');

    await escape(page);
    await until(async () => (await reached(page)) === 'Đăng xuất');
    await page.keyboard.press('Shift+Tab');
    await tabTo(page, 'Đăng xuất', 1);

    // What lies below a sheet is still seen, and no more than that.
    await openRoute(page, 'HotLineActionSheet');
    await button(page, 'Đóng').waitFor();
    assert.deepEqual(await unheard(page), []);
    await goBack(page);
    await until(async () => (await reached(page)) === 'Đăng xuất');

    await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
    await tabTo(page, 'Huy Trần: Bốn giờ chiều');
    await page.keyboard.press('Shift+F10');
    await button(page, 'Trả lời').waitFor();
    await tabTo(page, 'Trả lời');
    await page.keyboard.press('Enter');
    await see(page, 'Đang trả lời Huy Trần');

    // All numbers on offer are one stop.
    await openRoute(page, 'DoveSearchSubscriberScreen');
    await page.getByRole('radio').nth(5).waitFor();
    await page.getByRole('radio').first().focus();
    const first = await reached(page);
    await page.keyboard.press('ArrowDown');
    assert.notEqual(await reached(page), first);
    await page.keyboard.press('Enter');
    await tabTo(page, 'Tiếp tục', 3);
    // The steps behind stay as they are, and out of the way.
    await page.keyboard.press('Enter');
    await see(page, 'Gói cước đi kèm');
    assert.deepEqual(await unheard(page), []);
  },
);
