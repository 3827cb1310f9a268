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
  success: function (player) { ${typeof speed === 'number' ? `player.speed = ${Number(speed)};` : ''} }
});
</script>`,
    '</body></html>',
  ].join('\n');

const control = (statement: string) =>
  `(function (player) { if (player) { ${statement} } })(window.spineControl); true;`;

/** While the skeleton still loads, the player keeps the name and starts with it. */
export const animationScript = (name: string) =>
  control(
    `if (player.skeleton) player.setAnimation(${literal(name)}); else player.config.animation = ${literal(name)};`,
  );
export const speedScript = (speed: number) => control(`player.speed = ${Number(speed)};`);
