import { Const } from '@/constants/Const';
import { device } from '@/platform/device';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;

export const SIDE = 20;
export const GAP = 12;
export const CARD = W - 2 * SIDE;
/** Between the cards of the passport. */
export const ROOM = 14;
/** What the tab bar takes of the screen's foot, above its safe area. */
export const BAR = device.os === 'android' ? 92 : 80;

const NAME = 40;
const STAGE = Math.max(360, H / 3);
const AVATAR = 36;

/** The season's picture is drawn for a phone of this width; the mascot's feet stand at this height in it. */
const DRAWN = 390;
const FEET = 466;
/** Air between the care tiles. */
export const TILE_GAP = 3;
/** Height of the stage's front edge below the feet, where the care tiles begin. */
const FRONT = 37;
/** Sky that the picture has above its own top. */
const SKY = 60;
/** The mascot's film: its size, and the ground in it. */
const FILM = { width: 540, height: 470, ground: 440, scale: 0.68 };
/** From his feet to his hair, as wide as the picture is drawn; and where what he says ends, with air for a hat below it. */
const TALL = 229;
const SAYS = 184;
/** Larger, he would outgrow his stage; smaller, he would be lost on it. */
const [LEAST, MOST] = [0.7, 1.15];

/** What shows of the first card below the tiles on a short phone: the page goes on. */
const PEEK = 28;

/** The places of the home's upper part, for a phone with or without a notch, and with room for the music's bar. */
export function layoutOf(logged: boolean, top: number, music: number) {
  const levelWidth = logged ? 32 : 0;
  const coinBtnWidth = (W - 48 - 18 - (logged ? 18 : 0) - levelWidth) / 2;
  const coinBtnHeight = (coinBtnWidth * 30) / 140;
  const actionBtnWidth = (W - 40 - 3 * TILE_GAP) / 4;
  const header = logged ? Math.max(AVATAR, coinBtnHeight) : coinBtnHeight;
  const actionBtnHeight = (actionBtnWidth * 96) / 91;
  const above = top + 8 + header + NAME;
  // Who is hungry is fed below: the tiles stand in view, on a short phone over less of a stage.
  const foot = BAR + Math.max(music, PEEK);
  const stage = Math.min(STAGE, Const.floor - foot - actionBtnHeight - GAP - above);
  const tiles = above + stage + GAP;

  const scale = W / DRAWN;
  const ground = tiles - FRONT * scale;
  // Between his hair and his words there is more sky on a narrow phone than on a wide one.
  const growth = Math.min(MOST, Math.max(LEAST, (ground - top - SAYS) / (TALL * scale)));
  const figure = FILM.scale * scale * growth;
  return {
    levelWidth,
    coinBtnWidth,
    coinBtnHeight,
    actionBtnWidth,
    actionBtnHeight,
    nameHeight: NAME,
    stageHeight: stage,
    headerHeight: header,
    /** Where the picture starts, so that the mascot stands on its stage whatever the phone's height is. */
    sceneTop: ground - (FEET + SKY) * scale,
    /** The same without the sky above the picture's own top. */
    skyTop: ground - FEET * scale,
    /** Where he can be touched: his round body, from the lower edge of the stage. */
    touch: { bottom: FRONT * scale - GAP, width: 210 * scale * growth, height: 220 * scale * growth },
    mascot: {
      left: (W - FILM.width * figure) / 2,
      top: ground - FILM.ground * figure,
      width: FILM.width * figure,
      height: FILM.height * figure,
    },
  };
}
export type HomeLayout = ReturnType<typeof layoutOf>;
