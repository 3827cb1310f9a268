/** Tab bars, the music players' controls and the answers to an invitation. */
import { glyph, sign, tab, tool } from '../../icons';
import { byKey, onGrid, type Recipe } from '../../recipe';
import { disc, PIGMENT, type Pigment } from '../../shapes';

const dark = { Passport: 'passport', Store: 'store', Clan: 'clan', Menu: 'menu' } as const;
const light = {
  Home: 'home',
  Discover: 'discover',
  Other: 'menu',
  Service: 'service',
  Loyalty: 'loyalty',
} as const;

const button = (points: number, name: string, pigment: Pigment = 'pink') =>
  onGrid(points, () => disc(pigment, sign(name, 48, 47, 46)));
const control = (name: string, color = '#EE43B2') => onGrid(28, () => sign(name, 48, 48, 88, color));

/** A chosen answer is a full disc, the others are rings of the same colour. */
const answer = (name: string, pigment: Pigment, chosen: boolean): Recipe =>
  onGrid(32, () =>
    chosen
      ? disc(pigment, sign(name, 48, 47, 46))
      : `<circle cx="48" cy="48" r="38" fill="none" stroke="${PIGMENT[pigment][1]}" stroke-width="7"/>${sign(name, 48, 48, 40, PIGMENT[pigment][1])}`,
  );
const answers: [string, string, Pigment][] = [
  ['Going', 'check-bold', 'teal'],
  ['NotGoing', 'x-bold', 'red'],
  ['Maybe', 'question-mark-bold', 'orange'],
];

const onPlate = { line: '#FFFFFF', tone: '#EE43B2' };

export const recipes = byKey('BaseIcons', {
  ...Object.fromEntries(
    Object.entries(dark).flatMap(([key, name]) => [
      [`icDoveTab${key}`, onGrid(32, () => tab(name, true))],
      [`icDoveTab${key}Inactive`, onGrid(32, () => tab(name, false))],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(light).flatMap(([key, name]) => [
      [`icNav${key}Active`, onGrid(32, () => tab(name, true, 'light'))],
      [`icNav${key}Inactive`, onGrid(32, () => tab(name, false, 'light'))],
    ]),
  ),
  ...Object.fromEntries(
    answers.flatMap(([key, name, pigment]) => [
      [`icDoveEventVote${key}`, answer(name, pigment, true)],
      [`icDoveEventVote${key}Outline`, answer(name, pigment, false)],
    ]),
  ),
  icDoveTabCloset: onGrid(32, () => tab('closet', true)),
  icDoveMenu: onGrid(32, () => glyph('list')),
  icDoveBell: onGrid(32, () => tool('bell', onPlate)),
  icDoveNotification: onGrid(32, () => tool('bell-ringing', onPlate)),

  icNctPlay: button(56, 'play-fill'),
  icNctPause: button(56, 'pause-fill'),
  icNctPrev: control('skip-back-fill'),
  icNctNext: control('skip-forward-fill'),
  icNctQuickPlay: button(32, 'play-fill', 'violet'),
  icNctQuickPause: button(32, 'pause-fill', 'violet'),
  icNctQuickNext: button(32, 'skip-forward-fill', 'violet'),

  ic_play: button(40, 'play-fill', 'teal'),
  ic_Pause: button(40, 'pause-fill', 'teal'),
  ic_play_song: control('play-circle-fill', '#2FC9C0'),
  ic_next_song: control('skip-forward-circle-fill', '#2FC9C0'),
  ic_play_list: onGrid(28, () => glyph('playlist', '#8E9BE8')),
  ic_play_list_active: onGrid(28, () => glyph('playlist', '#EE43B2')),
});
