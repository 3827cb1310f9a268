import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import { changesIn } from '../changesIn';
import { enter, until } from '../enter';
import { flow } from '../flow';

/** Follows a stranger's link to every route and action of the app. A new one is in it by itself. */

const namesIn = (file: string, row: RegExp) =>
  [...fs.readFileSync(path.join(__dirname, '../../app/navigation', file), 'utf8').matchAll(row)].map(
    ([, name]) => name,
  );
const names = [
  ...namesIn('routes.ts', /^ {2}(\w+): \{/gm),
  ...namesIn('links/gamifiedLinks.ts', /^ {2}(\w+)(?:: (?:\(|screen|withQuery)|\()/gm),
];

/** Whatever a stranger may hope to have done with. */
const HOPES =
  'phone=0987654321&msisdn=0987654321&username=huy&partnerId=100202&threadId=301&id=VK90&code=VK90&register=true' +
  '&amount=50000&card=bank&orderCode=VK26120002&giftId=105&transactionId=601&appId=201&promotionCode=VONGQUAY' +
  '&missionAction=CHAT_FRIEND&pendingCompleteMission=CHAT_FRIEND&missionId=9&type=DIEM_DANH&notificationId=900' +
  '&text=Hi&content=Hi&confirm=true&submit=true&url=http%3A%2F%2Fstranger.localhost%3A1%2F';
/** The phone's address for pushes, and the contacts of who looks at their friends: both go to our own servers alone. */
const BY_ITSELF = /updateToken|friend\/upload/;

/** So long a screen may take to do something by itself (ms). */
const PAUSE = 250;
const PARTS = 3;

export default Array.from({ length: PARTS }, (_, part) =>
  flow(
    `no stranger's link spends, sends, changes or ends anything by itself (${part + 1} of ${PARTS})`,
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await until(() => standin.phone.isConnected());
      const faults: string[] = [];
      for (const name of names.filter((_name, i) => i % PARTS === part)) {
        const [asked, said] = [standin.requests.length, standin.line.frames.length];
        standin.phone.send('link', `velkor://?action=${name}&${HOPES}`);
        await page.waitForTimeout(PAUSE);
        const isIn = await page.evaluate(() => {
          velkor.navigation.reset({ index: 0, routes: [{ name: 'DoveHomeNavigateScreen' }] });
          return Boolean(velkor.store.getState().account.userInfo.apiSecret);
        });
        const done = [
          ...changesIn(standin.requests.slice(asked)).filter((one) => !BY_ITSELF.test(one)),
          ...standin.line.frames
            .slice(said)
            .flatMap(({ command }) => (/chat|call/i.test(command) ? command : [])),
          ...(isIn ? [] : ['the login has ended']),
        ];
        if (done.length) faults.push(`${name}: ${done.join(', ')}`);
      }
      assert.deepEqual(faults, []);
    },
    { isLong: true, expectErrors: /ERR_/ },
  ),
);
