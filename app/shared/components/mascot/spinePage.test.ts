import { animationScript, spinePage } from './spinePage';

const hostile = '</script><script>alert("x")</script>\u2028\\';

test('addresses and names stay texts, whatever they hold', () => {
  const page = spinePage({ skeletonUrl: hostile, atlasUrl: 'a.atlas' }, hostile, 1.5);
  // The runtime's and the page's own script: no further element opens or closes.
  expect(page.match(/<\/script>/g)).toHaveLength(2);
  expect(page).toContain('player.speed = 1.5');

  const calls: string[] = [];
  const player = {
    skeleton: {} as object | null,
    config: {},
    setAnimation: (name: string) => calls.push(name),
  };
  const window = { spineControl: player };
  // The player's page runs the script as text: so does this test.
  // oxlint-disable-next-line typescript/no-implied-eval
  const run = (text: string, page: object) => new Function('window', text)(page) as void;
  run(animationScript(hostile), window);
  expect(calls).toEqual([hostile]);
  expect(animationScript(hostile)).not.toContain('<');
  run(animationScript('SLEEPY'), {});

  player.skeleton = null;
  run(animationScript('SLEEPING'), window);
  expect(calls).toEqual([hostile]);
  expect(player.config).toEqual({ animation: 'SLEEPING' });
});
