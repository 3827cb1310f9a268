/** Pako rings an agent until someone answers: 335 by 450, a pink receiver at his ear, stars at his feet. */
import { spark } from './acts';
import { at, startPicture, svg } from './draw';
import { pako } from './pako';

/**
 * Drawn around its own origin, so that `at` can move, enlarge and tilt it in one go. The dark
 * curve comes first, shifted by 4 and 6, and shows as shade.
 */
const RECEIVER = `<path d="M4 -62C-34 -40 -34 40 4 62" fill="none" stroke="#8E1166" stroke-width="30" stroke-linecap="round" transform="translate(4 6)"/><path d="M4 -62C-34 -40 -34 40 4 62" fill="none" stroke="#FF8AD6" stroke-width="30" stroke-linecap="round"/>${[-62, 62].map((y) => `<rect x="-6" y="${y - 22}" width="38" height="44" rx="16" fill="#FFC8EE"/>`).join('')}<path d="M-22 -22C-28 -8 -28 8 -24 18" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round"/>`;

export function ringing() {
  startPicture();
  const caller = pako({
    left: [-150, -160],
    open: 0.7,
    smile: 1,
    ears: 0.6,
    moon: 'call',
    held: at(-158, -190, `<g class="receiver">${RECEIVER}</g>`, 1.05, -8),
  });
  // The star at index 3 sits at x 168, y 432, with size 11.
  const stars = [22, 70, 118, 168, 218, 266, 313].map((x, i) =>
    spark(x, 424 + (i % 2) * 8, 11 + (i % 3) * 3, i % 2 ? '#76E5FD' : '#A9E4FF'),
  );
  // The stars stay outside the group "one", so whatever moves that group leaves them still.
  return svg(335, 450, `<g id="one">${at(172, 366, caller, 0.76)}</g>${stars.join('')}`);
}
