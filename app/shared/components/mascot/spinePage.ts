import { spineRuntime } from './spineRuntime.generated';

export interface Skeleton {
  skeletonUrl: string;
  atlasUrl: string;
}

/** A text as a script's string literal that also survives inside a page: no "<" and no line separators. */
export const literal = (text: string) =>
  JSON.stringify(text)
    .replace(/</g, '\\u003c')
    .replace(/\u2028/g, '\\u2028')
    .replace(/\u2029/g, '\\u2029');

const MIX = 0.25;

/**
 * How fast the player goes. At pace 0 the mascot stands: another state shows its first pose at once, and nothing is
 * drawn in between. What is asked before the skeleton has come holds from then on.
 */
const PACE = `var asked;
function keepPace(player, pace) {
  if (!player.skeleton) { asked = pace; return; }
  if (asked !== undefined) { pace = asked; asked = undefined; }
  player.speed = pace;
  player.animationState.data.defaultMix = pace ? ${MIX} : 0;
  if (!pace) player.stopRendering();
  else if (player.stopRequestAnimationFrame) player.startRendering();
}`;

/** The page that plays one skeleton; it starts with `animation` and hands its player out as `spineControl`. */
export const spinePage = ({ skeletonUrl, atlasUrl }: Skeleton, animation: string, speed?: number) =>
  [
    '<!doctype html><html><head>',
    '<meta name="viewport" content="initial-scale=1.0, maximum-scale=1.0">',
    `<script>${spineRuntime}</script>`,
    '<style>body{margin:0 !important}</style>',
    '</head><body>',
    '<div id="player-container" style="width:100%;height:100vh;background:#00000000"></div>',
    `<script>
${PACE}
var spineControl = new spine.SpinePlayer("player-container", {
  skeleton: ${literal(skeletonUrl)},
  atlas: ${literal(atlasUrl)},
  animation: ${literal(animation)},
  showControls: false,
  alpha: true,
  backgroundColor: "#00000000",
  showLoading: 0,
  premultipliedAlpha: false,
  viewport: { x: -2000, y: -1900, width: 4000, height: 5000 },
  success: function (player) { keepPace(player, ${typeof speed === 'number' ? Number(speed) : 1}); }
});
</script>`,
    '</body></html>',
  ].join('\n');

const control = (statement: string) =>
  `(function (player) { if (player) { ${statement} } })(window.spineControl); true;`;

/** While the skeleton still loads, the player keeps the name and starts with it. */
export const animationScript = (name: string) =>
  control(
    `if (!player.skeleton) player.config.animation = ${literal(name)};
    else { player.setAnimation(${literal(name)}); if (player.stopRequestAnimationFrame) player.drawFrame(false); }`,
  );
export const speedScript = (speed: number) => control(`keepPace(player, ${Number(speed)});`);
