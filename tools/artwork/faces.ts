/** Pictures of people: what they have chosen for themselves, and the photos that they send. */
import { MOODS, POSES } from './acts';
import { halo, object } from './cards';
import { at, fade, uid } from './draw';
import type { Act } from './pako';
import { pako } from './pako';
import { pet, type PetKind } from './pets';
import type { Scene } from './season';
import { WARDROBE } from './wardrobe';
import { cloud, palm, tree } from './world';

const SKY = {
  day: ['#A9E4FF', '#4F87FF'],
  peach: ['#FFE3A8', '#FF9B6A'],
  mint: ['#D3FBF3', '#2FC9C0'],
  dusk: ['#D9CBFF', '#7A6CF0'],
  night: ['#5C7BEA', '#1C1F8E'],
  candy: ['#FFD7EF', '#F27FC4'],
  sun: ['#FFF3B8', '#FFC93F'],
};

/** Pako's kind in clothes of their own, or a pet. Apps cut it round. */
const face = (sky: keyof typeof SKY, body: () => string): Scene => ({
  w: 200,
  h: 200,
  draw() {
    const k = uid('fa');
    return `<defs>${fade(k, 0, 0, 200, 200, SKY[sky])}</defs><rect width="200" height="200" fill="url(#${k})"/>${body()}`;
  },
});
const one = (sky: keyof typeof SKY, act: Act) =>
  face(sky, () => at(100, 218, pako({ bust: true, ...act }), 0.56));
const animal = (sky: keyof typeof SKY, kind: PetKind) => face(sky, () => at(100, 184, pet(kind), 0.7));

const photo = (sky: string[], body: (k: string) => string): Scene => ({
  w: 300,
  h: 300,
  draw() {
    const k = uid('ph');
    return `<defs>${fade(k, 0, 0, 0, 200, sky)}</defs><rect width="300" height="300" fill="url(#${k})"/>${body(k)}`;
  },
});

/** The pitch by the lake, on a Saturday at four. */
const pitch = () =>
  photo(
    ['#7FC8FF', '#CDEFFF', '#FFF0C8'],
    (k) =>
      `${cloud(70, 66, 1, 0.9)}${cloud(236, 48, 0.8, 0.8)}${tree(30, 168, 2.2)}${tree(268, 170, 2.4)}${tree(222, 164, 1.7)}<defs>${fade(`${k}g`, 0, 160, 0, 300, ['#7FDB8C', '#2FA868', '#1C7F5E'])}</defs><rect y="160" width="300" height="140" fill="url(#${k}g)"/><path d="M0 200H300M-20 262H320" stroke="#fff" stroke-opacity=".5" stroke-width="4"/><ellipse cx="150" cy="230" rx="74" ry="24" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="4"/><path d="M96 162V104H204V162" fill="none" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>${at(92, 262, pako({ ...MOODS.success, front: '', hop: 6, wear: WARDROBE.football }), 0.36)}${at(214, 264, pako({ ...POSES.waving, front: '', coat: 'rose', turn: -0.3 }), 0.34)}${object('soccer-ball', 130, 232, 46)}`,
  );

/** Two at the lake while the sun comes up. */
const sunrise = () =>
  photo(
    ['#5B3FE0', '#E8609E', '#FFC27A'],
    (k) =>
      `${cloud(70, 70, 1.1, 0.6, '#FFC0D8')}${halo(206, 172, 110, 100, '#FFE07A', 0.9)}<circle cx="206" cy="166" r="28" fill="#FFF8D0"/><path d="M0 192C30 144 66 138 100 165C130 135 156 150 177 189Z" fill="#5A3AA8"/><defs>${fade(`${k}w`, 0, 189, 0, 300, ['#FFD59A', '#7A5CE0', '#2B2A9E'])}</defs><rect y="189" width="300" height="111" fill="url(#${k}w)"/>${[0, 1, 2, 3].map((i) => `<path d="M${176 - i * 9} ${206 + i * 15}H${238 + i * 9}" stroke="#FFF3C8" stroke-width="4" stroke-linecap="round" opacity="${0.85 - i * 0.18}"/>`).join('')}<path d="M0 300V258Q105 234 195 264T300 255V300Z" fill="#241A7E"/>${palm(258, 264, 2)}${at(88, 278, pako({ ...POSES.waving, front: '', turn: 0.3 }), 0.31)}${at(168, 282, pako({ ...MOODS.happy, front: '', coat: 'rose' }), 0.28)}`,
  );

export const facePictures: Record<string, Scene> = {
  'photo-pitch': pitch(),
  'photo-sunrise': sunrise(),
  'face-lan': one('candy', { coat: 'rose', ears: 0.3, eyes: 'smile', smile: 1 }),
  'face-viet': one('mint', { wear: WARDROBE.football }),
  'face-ngoc': one('peach', { coat: 'rose', wear: WARDROBE.country }),
  'face-linh': one('dusk', { coat: 'rose', wear: WARDROBE.headset, eyes: 'smile' }),
  'face-kiet': one('sun', { wear: WARDROBE.beach }),
  'face-thao': animal('dusk', 'cat'),
  'face-hai': one('day', { wear: WARDROBE.explorer }),
  'face-chi': one('sun', { coat: 'rose', wear: WARDROBE.crown }),
  'face-nam': one('night', { wear: WARDROBE.astronaut }),
  'face-han': animal('candy', 'rabbit'),
  'face-dang': one('mint', { wear: WARDROBE.rain }),
  'face-phuong': one('peach', { coat: 'rose', wear: WARDROBE.lion }),
};
