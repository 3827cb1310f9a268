/** Pako and his friend in every picture that stands among the icons. */
import { MOODS, POSES, spark } from '../../acts';
import { at, glow, mix, r1, svg, uid } from '../../draw';
import { coin, sim, sign, thing, zorbit } from '../../icons';
import { pako, type Act } from '../../pako';
import { CROWN, HEADSET, laid, prop, TRIDENT } from '../../props';
import { byKey, onGrid, trimmed, type Recipe } from '../../recipe';
import { bankCard, heart, marked, point, star } from '../../shapes';

const bust = (act: Act): Act => ({ ...act, bust: true, lean: 0, squash: 0, hop: 0, front: '', held: '' });

/** Worn out: the mood that chats call "duroz". */
const WORN: Act = {
  lid: 0.5,
  brow: -0.7,
  smile: -0.35,
  ears: -0.9,
  nod: 0.35,
  gaze: [0, 0.6],
  moon: 'off',
  tail: { tilt: 3, y: -80, to: 178 },
  front: `${laid(sign('drop-fill', 48, 48, 96, '#76E5FD'), 112, -262, 46, -14)}${laid(sign('drop-fill', 48, 48, 96, '#76E5FD'), -120, -276, 34, 14)}`,
};
const MOOD = { happy: MOODS.happy, sad: MOODS.sad, angry: MOODS.angry, duroz: WORN };

/** A face in a round window: avatars of Pako in his different duties. */
function portrait(act: Act, colors: string[], more = '') {
  const k = uid('pt');
  return `<defs>${glow(k, 32, 22, 84, colors)}<clipPath id="${k}c"><circle cx="48" cy="48" r="47"/></clipPath></defs><circle cx="48" cy="48" r="47" fill="url(#${k})"/><g clip-path="url(#${k}c)"><path d="M104 26A66 18 -16 0 0 -8 66" fill="none" stroke="#FFFFFF" stroke-width="7" opacity=".4"/>
    ${at(48, 104, pako({ ...act, bust: true }), 0.26)}</g>${more}`;
}
const SKY = ['#C9F3FF', '#7FD0FF', '#3E78E8'];
const DUSK = ['#E3D6FF', '#A08BFF', '#5A43D6'];
const DAWN = ['#FFE3F4', '#FF9BDD', '#D9379F'];

/**
 * The mood of a day, only 25 by 35: its colour tells it first, then the sign, then the face. Without a mood, the day waits
 * for one.
 */
const thumb = (act: Act | null, colors: string[] = [], mark = ''): Recipe => ({
  width: 90,
  draw: () => {
    const k = uid('th');
    return svg(
      50,
      70,
      act
        ? `<defs>${glow(k, 18, 34, 40, colors)}<clipPath id="${k}c"><circle cx="25" cy="45" r="24"/></clipPath></defs><circle cx="25" cy="45" r="24" fill="url(#${k})"/><g clip-path="url(#${k}c)">${at(25, 77, pako({ ...bust(act), ears: act.ears ?? 0 }), 0.148)}</g>${sign(mark, 25, 14, 22, '#FFFFFF').replace(/<g[^>]*>/, '<g stroke="#FFFFFF" stroke-width="46" stroke-linejoin="round">')}${sign(mark, 25, 14, 22, colors[2])}`
        : '<circle cx="25" cy="45" r="23" fill="#FFFFFF" opacity=".22"/><path d="M17 44V47M33 44V47" stroke="#FFFFFF" stroke-width="5" stroke-linecap="round" opacity=".7"/>',
    );
  },
});

/** White signs in a colour that also shows on the white of a dialog. */
const seen = (markup: string, color: string) => markup.replace(/#fff(fff)?\b/gi, color);

const hugging: Act = {
  eyes: 'smile',
  smile: 1,
  open: 0.4,
  blush: 0.9,
  moon: 'glad',
  left: [-64, -84],
  right: [66, -84],
};

const figures: Record<string, [size: number, act: () => Act, ratio?: number]> = {
  icHomeMascot: [150, () => POSES.waving],
  icHomeMascotNotLogin: [
    150,
    () => ({ ...POSES.waving, front: '', held: laid(sim(), 202, -286, 116, 10), right: [194, -236] }),
  ],
  icServiceMascot: [120, () => ({ ...POSES.waving, wear: HEADSET })],
  icChatbotMascot: [
    120,
    () => ({
      wear: HEADSET,
      eyes: 'smile',
      smile: 1,
      open: 0.6,
      moon: 'call',
      front: laid(sign('chat-circle-dots-fill', 48, 48, 96, '#76B8FF'), 176, -336, 130),
    }),
  ],
  icSubscriberBuyerMascot: [120, () => ({ ...hugging, held: laid(sim(), 0, -82, 112, -6) })],
  icSubcriberMascot: [120, () => ({ ...hugging, held: prop('identification-card', 0, -84, 150, -4) })],
  icLeftMascot: [110, () => ({ ...POSES.waving, turn: 0.7, gaze: [0.8, 0], front: '', lean: 6 })],
  icRightMascot: [
    110,
    () => ({
      coat: 'rose',
      turn: -0.7,
      gaze: [-0.8, 0],
      lean: -6,
      smile: 1,
      open: 0.5,
      left: [-190, -232],
      moon: 'call',
    }),
  ],
  icNoDataNoti: [
    160,
    () => ({
      ...MOODS.sleeping,
      front: seen(MOODS.sleeping.front, '#8E9BE8'),
      left: [-66, -70],
      right: [64, -70],
      held: prop('bell', 0, -70, 104, 8),
    }),
  ],
  icPaymentSuccessMascot: [
    160,
    () => ({
      ...MOODS.success,
      front: `${laid(coin(), -196, -318, 84, -12)}${laid(coin(), 206, -328, 100, 10)}${spark(-236, -210, 14, '#FFFFFF')}${spark(244, -222, 16)}`,
    }),
  ],
  icPaymentFailedMascot: [
    160,
    () => ({
      ...MOODS.failed,
      left: [-62, -84],
      right: [64, -84],
      held: laid(bankCard('moonlight'), 0, -76, 138, 8),
    }),
  ],
  icCancelOrderSuccessMascot: [
    160,
    () => ({
      ...hugging,
      held: prop('package', 0, -86, 124, 0),
      front: laid(sign('check-circle-fill', 48, 48, 96, '#2FC9C0'), 54, -40, 56),
    }),
  ],
  icTopupBankMascot: [
    120,
    () => ({
      ...POSES.waving,
      front: '',
      held: laid(bankCard('violet'), 204, -272, 150, 12),
      right: [188, -226],
    }),
  ],
  icTopupBankMascots: [
    66,
    () => ({
      ...MOODS.happy,
      lean: 0,
      // A row hides him up to the hips: his chin stays above it.
      hop: 34,
      nod: -0.5,
      tail: { tilt: -12, rx: 172 },
      right: [176, -296],
      held: laid(bankCard('violet'), 90, -430, 246, 12),
      front: `${spark(-120, -420, 34)}${spark(-170, -340, 19, '#76E5FD')}`,
    }),
    2 / 3,
  ],
  // Moods are told by faces, which are shown small.
  icHappyMascot: [90, () => bust(MOODS.happy)],
  icSadMascot: [90, () => ({ ...bust(MOODS.sad), front: MOODS.sad.front })],
  icAngryMascot: [90, () => bust(MOODS.angry)],
  icDurozMascot: [90, () => ({ ...bust(WORN), front: WORN.front })],
  icFLipCardMascot: [
    110,
    () => ({
      ...POSES.waving,
      front: spark(250, -330, 20),
      held: `${[-20, 4, 28].map((turn, i) => at(196, -236, `<rect x="-30" y="-108" width="60" height="90" rx="12" fill="${['#8E7DF5', '#2FC9C0', '#EE43B2'][i]}" stroke="#FFFFFF" stroke-width="6"/>${spark(0, -63, 16, '#FFFFFF')}`, 1, turn)).join('')}`,
    }),
  ],
  icMascotLove: [100, () => ({ ...hugging, held: laid(heart(), 0, -76, 138) })],
  icLoyaltyExchangeDataMascot: [
    120,
    () => ({
      ...hugging,
      left: [-170, -196],
      right: [172, -196],
      held: `${laid(point(), -186, -250, 96)}${prop('antenna-bars', 190, -250, 104)}`,
    }),
  ],
  icExchangeVelkorMascot: [
    120,
    () => ({
      ...hugging,
      left: [-170, -196],
      right: [172, -196],
      held: `${laid(coin(), -186, -250, 100)}${laid(zorbit(), 190, -250, 112)}`,
    }),
  ],
  icMascotSuccess: [120, () => ({ ...MOODS.success })],
  icMascotFailed: [120, () => ({ ...MOODS.failed, bust: true })],
  icLookupMascot: [
    120,
    () => ({
      ...POSES.waving,
      front: '',
      gaze: [0.8, -0.4],
      held: prop('magnifying-glass-tilted-right', 226, -262, 150, 0),
      right: [186, -222],
    }),
  ],
  icSingleMascot: [170, () => ({ ...POSES.waving, wear: HEADSET })],
  ic_qozstar_mascot: [
    110,
    () => ({
      ...hugging,
      held: laid(star(), 0, -80, 140),
      front: `${spark(176, -320, 22)}${spark(-184, -300, 15, '#FFFFFF')}`,
    }),
  ],
  icDoveThuyVuong: [
    110,
    () => ({
      wear: CROWN,
      smile: 0.9,
      eyes: 'smile',
      moon: 'call',
      right: [192, -176],
      held: TRIDENT,
    }),
  ],
};

const faces: Record<string, [size: number, () => string]> = {
  icAvatar: [150, () => portrait({ smile: 1 }, SKY)],
  icVelkorGPTLogo: [64, () => portrait({ eyes: 'smile', smile: 1, open: 0.5, wear: HEADSET }, DUSK)],
  icVelkorGPT: [64, () => marked(portrait({ smile: 1, wear: HEADSET }, DUSK), 'sparkle-fill', 'gold')],
  icDovePako: [64, () => portrait({ smile: 1, open: 0.4, ears: 0.3 }, SKY)],
  icDovePakoCskh: [
    64,
    () => portrait({ coat: 'rose', smile: 1, wear: HEADSET }, ['#FFF3C4', '#FFD25C', '#F0911A']),
  ],
  icDovePakoAi: [
    40,
    () =>
      `${at(48, 108, pako({ bust: true, smile: 1 }), 0.29)}${spark(84, 14, 10)}${spark(12, 16, 7, '#76E5FD')}`,
  ],
  icDoveClanPakoAI: [64, () => portrait({ eyes: 'smile', smile: 1, open: 0.7 }, DAWN)],
  icDoveClosetEmoji: [
    40,
    () => `${at(48, 108, pako(bust(MOODS.happy)), 0.29)}${laid(heart(), 76, 21, 36, 12)}`,
  ],
  icEmojiVuii: [56, () => at(48, 112, pako(bust(MOOD.happy)), 0.3)],
  icEmojiPunn: [
    56,
    () =>
      `${at(48, 112, pako(bust(MOOD.sad)), 0.3)}${laid(sign('drop-fill', 48, 48, 96, '#76E5FD'), 24, 66, 20)}`,
  ],
  icEmojiNauu: [56, () => at(48, 112, pako(bust(MOOD.angry)), 0.3)],
  icEmojiDuroz: [
    56,
    () =>
      `${at(48, 112, pako(bust(MOOD.duroz)), 0.3)}${laid(sign('drop-fill', 48, 48, 96, '#76E5FD'), 82, 26, 20)}`,
  ],
  icDoveTabHome: [48, () => at(48, 112, pako({ bust: true, smile: 1 }), 0.3)],
  icDoveTabHomeInactive: [48, () => at(48, 112, pako({ bust: true, eyes: 'shut', smile: 0.5 }), 0.3)],
};

/** The mascot of a loyalty level: he grows, and one more star stands over him. */
const loyal = (level: number): Recipe => ({
  width: 360,
  draw: () => {
    const size = mix(0.66, 1, level / 6);
    const side = 536 * size;
    const stars = Array.from({ length: level }, (_, i) => {
      const angle = ((i - (level - 1) / 2) * 22 * Math.PI) / 180;
      const [x, y] = [262 * Math.sin(angle), -176 - 262 * Math.cos(angle)];
      return laid(star(), x * size, y * size, 72 * size, (angle * 180) / Math.PI);
    }).join('');
    const figure = pako({ level, open: level ? 0 : 0.3, smile: 1 });
    return svg(side, side, stars + figure, [-side / 2, 24 - side, side, side].map(r1).join(' '));
  },
});

/** Nothing here, or nothing came: Pako looks out from behind an empty moon and wonders. */
function nobody() {
  const k = uid('nb');
  const ring = 'fill="none" stroke="#FFC93F" stroke-width="4"';
  const paws = [32, 68]
    .map(
      (x) =>
        `<ellipse cx="${x}" cy="47" rx="5.5" ry="4.2" fill="#D9652F" transform="rotate(${x < 50 ? -32 : 32} ${x} 47)"/>`,
    )
    .join('');
  return `<defs>${glow(k, 36, 54, 66, ['#FFFFFF', '#CFE3FF', '#8FB2F2'])}</defs>
    ${at(51, 60, pako({ bust: true, gaze: [-0.5, -0.7], brow: -1, smile: 0, open: 0.3, wide: 0.5, ears: -0.2 }), 0.19)}<path d="M95 54A50 11 -14 0 0 3 80" ${ring}/>
    <circle cx="50" cy="70" r="29" fill="url(#${k})"/><g fill="#7FA3E8" opacity=".4"><ellipse cx="37" cy="83" rx="6" ry="4"/><ellipse cx="66" cy="62" rx="5" ry="3.4"/><ellipse cx="57" cy="92" rx="5" ry="3"/></g>
    <path d="M95 54A50 11 -14 0 1 3 80" ${ring} stroke-linecap="round"/>${paws}${spark(10, 26, 5)}${spark(92, 20, 4, '#76E5FD')}`;
}

const intro = (more: string, act: Act) => () => `${pako({ ...act })}${more}`;

export const recipes = byKey('BaseIcons', {
  ...Object.fromEntries(
    Object.entries(figures).map(([key, [size, act, ratio]]) => [
      key,
      trimmed(size, () => pako(act()), ratio),
    ]),
  ),
  ...Object.fromEntries(Object.entries(faces).map(([key, [size, draw]]) => [key, onGrid(size, draw)])),
  ...Object.fromEntries(
    Array.from({ length: 7 }, (_, level) => [`icLoyaltyMascot.level${level}`, loyal(level)]),
  ),
  icGroupMascot: trimmed(
    170,
    () =>
      `${at(190, -6, pako({ coat: 'rose', left: [-190, -226], smile: 1, open: 0.5, moon: 'call' }), 0.92)}${at(-170, 0, pako({ ...POSES.waving, front: '' }))}`,
  ),
  icListEmpty: trimmed(120, nobody),
  icHappyThumb: thumb(MOOD.happy, ['#FFF3A8', '#FFC93F', '#F0911A'], 'sun-fill'),
  icSadThumb: thumb({ ...MOOD.sad, brow: -1 }, ['#D6F4FF', '#5CB8FF', '#1E6FE0'], 'drop-fill'),
  icAngryThumb: thumb(MOOD.angry, ['#FFC0A8', '#FF5A5F', '#D21F4B'], 'lightning-fill'),
  icDurozThumb: thumb(
    { eyes: 'shut', brow: -0.8, open: 1, wide: 0.6, ears: -0.9 },
    ['#E3D6FF', '#9F8AF5', '#6441CF'],
    'spiral-bold',
  ),
  icNoEmotionThumb: thumb(null),
  ic_qozstar_intro_1: trimmed(
    150,
    intro(
      `${laid(star(), -190, -330, 110, -14)}${laid(star(), 196, -350, 86, 12)}${laid(star(), 0, -430, 100)}`,
      {
        ...MOODS.success,
        front: '',
        hop: 0,
      },
    ),
  ),
  ic_qozstar_intro_2: trimmed(
    150,
    intro('', {
      ...hugging,
      held: laid(thing('shopping-bags', { shadow: false }), 0, -82, 140),
      front: laid(star(), 176, -320, 100, 12),
    }),
  ),
  ic_qozstar_intro_3: trimmed(
    150,
    intro('', {
      ...hugging,
      held: laid(thing('wrapped-gift', { shadow: false }), 0, -84, 136),
      front: `${laid(star(), -180, -312, 84, -14)}${laid(star(), 186, -322, 100, 12)}`,
    }),
  ),
});
