/** The waiting picture: Pako and the friend dance side by side, 206 x 206, one cycle of 1500 ms that ends where it began. */
import { at, svg } from './draw';
import { pako } from './pako';

/**
 * The two figures move in opposition: one starts upright and is lowest at 53%, the other the
 * reverse. Trunk and legs share their timing so that the body sinks as the legs shorten. The first
 * and last keyframe agree, which lets the loop close without a jump. Distances count before the
 * figure is scaled: 30px at 0.246 is about 7 units.
 */
const MOVES = `.trunk,.leg,.arm-left,.arm-right{animation:1.5s ease-in-out infinite}.leg{transform-origin:0 0}.arm-right{transform-origin:128px -116px}.arm-left{transform-origin:-128px -116px}
#one .trunk{animation-name:dip}#one .leg{animation-name:bend}#one .arm-right{animation-name:wave}#two .trunk{animation-name:rise}#two .leg{animation-name:stretch}#two .arm-left{animation-name:swing}
@keyframes dip{0%,100%{transform:none}53%{transform:translateY(30px)}}@keyframes bend{0%,100%{transform:none}53%{transform:scaleY(.55)}}@keyframes wave{0%,100%{transform:rotate(1deg)}27%{transform:rotate(25deg)}53%{transform:rotate(4deg)}73%{transform:rotate(22deg)}}
@keyframes rise{0%,100%{transform:translateY(24px)}53%{transform:none}}@keyframes stretch{0%,100%{transform:scaleY(.55)}53%{transform:none}}@keyframes swing{0%,100%{transform:rotate(-22deg)}53%{transform:rotate(31deg)}}
@media (prefers-reduced-motion:reduce){*{animation:none!important}}`;

/**
 * `extra` is further CSS and has no effect when `animated` is false. The ids `one` and `two` are
 * also what `withIds` looks for in the still drawing.
 */
export const loading = (animated = true, extra = '') =>
  svg(
    206,
    206,
    `${animated ? `<style>${MOVES}${extra}</style>` : ''}
  <g id="one">${at(52, 150, pako({ right: [186, -226], eyes: 'smile', smile: 1, open: 0.6, moon: 'glad', tail: { rx: 176 } }), 0.246)}</g>
  <g id="two">${at(154, 150, pako({ coat: 'rose', left: [-190, -226], smile: 1, open: 0.5, moon: 'call', tail: { rx: 176, from: -80, to: 168, tilt: 6 } }), 0.23)}</g>`,
  );
