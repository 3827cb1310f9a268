import { animationScript, speedScript, spinePage } from './spinePage';

const hostile = '</script><script>alert("x")</script>\u2028\\';

test('addresses and names stay texts, whatever they hold', () => {
  const page = spinePage({ skeletonUrl: hostile, atlasUrl: 'a.atlas' }, hostile, 1.5);
  // The runtime's and the page's own script: no further element opens or closes.
  expect(page.match(/<\/script>/g)).toHaveLength(2);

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

test('at pace 0 the mascot stands, and shows another state at once', () => {
  const drawn: string[] = [];
  const player = {
    config: {} as { success: (player: object) => void },
    skeleton: null as object | null,
    animationState: { data: { defaultMix: 0.25 } },
    speed: 1,
    stopRequestAnimationFrame: false,
    setAnimation: (name: string) => drawn.push(name),
    drawFrame: () => drawn.push('frame'),
    stopRendering: () => (player.stopRequestAnimationFrame = true),
    startRendering: () => (player.stopRequestAnimationFrame = false),
  };
  const page = spinePage({ skeletonUrl: 'a.json', atlasUrl: 'a.atlas' }, 'HUNGRY');
  const own = page.slice(page.lastIndexOf('<script>') + 8, page.lastIndexOf('</script>'));
  const spine = {
    SpinePlayer: function (_: string, config: (typeof player)['config']) {
      player.config = config;
      return player;
    },
  };
  const window = { spineControl: player };
  // oxlint-disable-next-line typescript/no-implied-eval
  const start = new Function('spine', 'window', `${own}; return (script) => eval(script);`);
  const run = start(spine, window) as (script: string) => void;

  // Asked for while the skeleton still travels.
  run(speedScript(0));
  expect(player.stopRequestAnimationFrame).toBe(false);
  player.skeleton = {};
  player.config.success(player);
  expect(player).toMatchObject({ speed: 0, stopRequestAnimationFrame: true });
  run(animationScript('SLEEPING'));
  expect(drawn).toEqual(['SLEEPING', 'frame']);
  expect(player.animationState.data.defaultMix).toBe(0);

  run(speedScript(1.5));
  expect(player).toMatchObject({ speed: 1.5, stopRequestAnimationFrame: false });
  run(animationScript('IDLE_WAVING'));
  expect(drawn).toEqual(['SLEEPING', 'frame', 'IDLE_WAVING']);
});
