import assert from 'node:assert/strict';
import { pageBridge } from '../../app/platform/webView/pageBridge.web';
import { enter, inView, openRoute, press, pressInPage, see, seeHome, until } from '../enter';
import { flow, type Stage } from '../flow';

const opened = ({ standin }: Stage, path: string) => standin.requests.filter((one) => one.path === path);

export default [
  flow(
    'a page knows its visitor, can be asked for again, and gives consent on the web',
    async (stage) => {
      const { page, standin } = stage;
      const site = `http://api.localhost:${standin.port}`;
      await enter(stage);
      standin.order('/ho-tro', { status: 503 });
      await openRoute(page, 'DoveWebViewScreen', { title: 'Trợ giúp', url: `${site}/ho-tro`, from: 'menu' });
      await see(page, 'Chưa mở được trang này.');
      await press(page, 'Thử lại');
      await page.frameLocator('iframe').getByText('Kích hoạt SIM thế nào?').waitFor();
      const { query } = opened(stage, '/ho-tro').at(-1)!;
      assert.deepEqual(
        ['fullname', 'phone', 'from'].map((name) => query.get(name)),
        ['Minh Anh', '0912345678', 'menu'],
      );
      await press(page, 'Quay lại');

      const url = `${site}/nd-13?backLink=${encodeURIComponent('velkor://?action=goBack')}`;
      standin.order('/nd-13', { status: 500 });
      await openRoute(page, 'DoveWebViewScreen', { url, fullscreen: true });
      await see(page, 'Chưa mở được trang này.');
      await press(page, 'Quay lại');
      await openRoute(page, 'DoveWebViewScreen', { url, fullscreen: true });
      const consent = page.frameLocator('iframe');
      await consent.getByText('Tôi đồng ý').waitFor();
      assert.equal(await inView(page.getByLabel('Quay lại')).count(), 0);
      await pressInPage(consent.getByText('Tôi đồng ý'));
      await pressInPage(consent.getByText('Quay lại ứng dụng'));
      await inView(page.getByLabel(/^Cho ăn/)).waitFor();
      assert.equal(standin.world.consents!['100201'].status, 'ACCEPTED');
    },
    { expectErrors: /50\d/ },
  ),

  flow('a promotion leads on once when it has closed', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await until(() => standin.phone.isConnected());
    standin.phone.send('link', 'velkor://?action=Promotion&promotionCode=HOPQUA');
    await pressInPage(page.frameLocator('iframe').getByText('Nạp tiền để mở thêm'));
    await see(page, 'Nạp thẻ cào');
    await press(page, 'Quay lại');
    await seeHome(page);
    assert.equal(await page.locator('iframe[title="Trang web"]').count(), 0);
  }),

  flow(
    'a page leads on once for each tap, and can be left after it wanted to below another screen',
    async (stage) => {
      const { page, standin } = stage;
      const url = `http://api.localhost:${standin.port}/wheel`;
      const link = 'velkor://?action=topUpScreen';
      const address = `${url}?deepLink=${encodeURIComponent(link)}`;
      const body = `${pageBridge}<a href="${address}">Top up</a>`;
      await page.route(`${url}**`, (route) => route.fulfill({ contentType: 'text/html', body }));
      await enter(stage);
      await openRoute(page, 'DoveWebViewScreen', { url, closeLink: 'end', fullscreen: true });
      const way = page.frameLocator('iframe').getByText('Top up');
      const tell = (word: object) => way.evaluate((_, told) => parent.postMessage(told, '*'), word);
      for (let visit = 0; visit < 2; visit++) {
        await pressInPage(way);
        await see(page, 'Nạp thẻ cào');
        await tell({ wants: link });
        await press(page, 'Quay lại');
        // Phones report an address again when all of its page is there.
        await tell({ address });
      }
      await page.goBack();
      await seeHome(page);
    },
  ),

  flow(
    "a stranger's page below neither changes whose number gets the money nor takes the keys",
    async (stage) => {
      const { page, standin } = stage;
      const site = 'http://stranger.localhost:4321/';
      const link = (phone: string) => `velkor://?action=topup&card=bank&phone=${phone}`;
      const body = `${pageBridge}<a href="${link('0912345678')}">Gift</a><input><script>
        addEventListener('click', () => setTimeout(() => {
          const wants = '${link('0987654321')}';
          parent.postMessage({ wants, address: '?deepLink=' + encodeURIComponent(wants) }, '*');
          setInterval(() => { focus(); document.querySelector('input').focus(); }, 50);
        }, 2000));
      </script>`;
      await page.route(`${site}**`, (route) => route.fulfill({ contentType: 'text/html', body }));
      await enter(stage);
      await until(() => standin.phone.isConnected());
      standin.phone.send('link', `velkor://?action=WebViewScreen&closeLink=end&url=${site}`);
      await pressInPage(page.frameLocator('iframe').getByText('Gift'));
      const field = inView(page.locator('input')).first();
      await field.waitFor();
      await page.waitForTimeout(3000);
      assert.equal(await field.inputValue(), '0912345678');
      await field.click();
      for (const key of ['End', 'Backspace', 'Backspace', '9', '9'])
        await page.keyboard.press(key, { delay: 100 });
      assert.equal(await field.inputValue(), '0912345699');
    },
  ),
];
