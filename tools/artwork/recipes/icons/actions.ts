/** Icons of things a user does. Lines in one colour where the app tints them, duotone lines elsewhere. */
import { at } from '../../draw';
import { glyph, sign, tool } from '../../icons';
import { C } from '../../palette';
import { byKey, onGrid, trimmed, type Recipe } from '../../recipe';
import { dataPackLine, disc, PIGMENT, solid, type Pigment } from '../../shapes';

/**
 * Turns a table of keys and values into recipes under the same keys, so that a family of icons
 * shares one size and one way of drawing. Only the value reaches `draw`; the key goes on to byKey
 * unchanged. In the first table icClose: 'x' becomes onGrid(28, () => glyph('x',
 * C.primaryDarkBg)), 28 * 3 = 84 pixels wide. The recipe is made while the module loads, but its
 * SVG is built later, when Recipe.draw is called. The plates name T outright, since a bare array
 * literal would be inferred as string[] and not as a pair of Pigment and string.
 */
const each = <T>(table: Record<string, T>, draw: (value: T) => Recipe): Record<string, Recipe> =>
  Object.fromEntries(Object.entries(table).map(([key, value]) => [key, draw(value)]));

/** One even line in ink blue; the app lays its own colour over most of them. */
const lines = each(
  {
    icClose: 'x',
    icEye: 'eye',
    icEyeOff: 'eye-slash',
    icQrCode: 'qr-code',
    icReload: 'arrow-clockwise',
    icBarCode: 'barcode',
    icBack: 'arrow-left',
    icArrowLeft: 'caret-left',
    icArrowRight: 'caret-right',
    icArrowDown: 'caret-down',
    icLock: 'lock-simple',
    icContact: 'address-book',
    icCointTime: 'coins',
    icCopy: 'copy',
    icSearch: 'magnifying-glass',
    icClear: 'backspace',
    icRotate: 'arrows-counter-clockwise',
    icEdit: 'pencil-simple',
    icFilter: 'sliders-horizontal',
    icContract: 'file-text',
    icMessage: 'chat-circle-dots',
    icClock: 'clock',
    icCheckAllNoti: 'checks',
    icHistory: 'clock-counter-clockwise',
    icAddUser: 'user-plus',
    icAcceptUser: 'user-check',
    icVideo: 'video-camera',
    icPhoneCall: 'phone',
    icShareFile: 'share-fat',
    icSaveFile: 'download-simple',
    icDownloadFile: 'arrow-circle-down',
    icDoc: 'paperclip',
    icTrash: 'trash',
    icLeftGroup: 'sign-out',
    icReply: 'arrow-bend-up-left',
    icInfo: 'info',
    icAdd: 'plus',
    icMute: 'microphone-slash',
    icCameraOff: 'video-camera-slash',
    icSwitchCamera: 'camera-rotate',
    icLoudSpeakerOff: 'speaker-slash',
    icTicketVip: 'seal-check',
    icRotateLeft: 'arrow-u-up-left',
    icDoveRightArrow: 'caret-circle-right',
    icDoveRightArrow2: 'caret-double-right',
    ic_zoom_out: 'arrows-out-simple',
  },
  (name) => onGrid(28, () => glyph(name, C.primaryDarkBg)),
);

/** It is drawn at 12 points in a box: a thin line would hardly be seen there. */
const tick = onGrid(
  28,
  () =>
    `<path d="M17 52L39 73L79 27" fill="none" stroke="${C.primaryDarkBg}" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/>`,
);

/** The same line in white, for camera pictures, players and coloured buttons. */
const whiteLines = each(
  {
    icFlashOn: 'lightning',
    icFlashOff: 'lightning-slash',
    icFlashAuto: 'lightning-a',
    icFlashWhite: 'flashlight',
    icCameraSwitchWhite: 'camera-rotate',
    icCloseWhite: 'x',
    icImage: 'image',
    icThrowbackPause: 'pause',
    icThrowbackSound: 'speaker-high',
    icThrowbackClose: 'x-circle',
    icSkipForward: 'skip-forward',
    icDovePakoSend: 'paper-plane-tilt',
    icDoveRankTimer: 'timer',
    icDoveVoucherOutline: 'ticket',
    icDoveShare: 'share-network',
  },
  (name) => onGrid(28, () => glyph(name)),
);

/** Ink blue over a pink tone: menus, rows and utilities on a light ground. */
const duotone = each(
  {
    icFaceId: 'user-focus',
    icQrCodes: 'qr-code',
    icReloads: 'arrows-clockwise',
    icCircleChart: 'chart-pie-slice',
    icPhone: 'phone-call',
    icService: 'broadcast',
    icData: 'cell-signal-full',
    icMailLetter: 'envelope-simple-open',
    icPayment: 'wallet',
    icQrActive: 'scan',
    icRotateCamera: 'device-rotate',
    icLocation: 'map-pin',
    icMicrophone: 'microphone',
    icBell: 'bell',
    icNotification: 'bell-ringing',
    icSearchHome: 'magnifying-glass',
    icThemeDefault: 'paint-brush-broad',
    icCheckFee: 'receipt',
    icQA: 'question',
    icFeedback: 'chat-teardrop-text',
    icUtility: 'toolbox',
    icLinkDevice: 'devices',
    icContactMore: 'dots-three-circle',
    icSetting: 'gear-six',
    icRefererCode: 'hand-heart',
    icFilters: 'funnel',
    icEmail: 'envelope-simple',
    icTruck: 'truck',
    icPriceTag: 'tag',
    icAddCircle: 'plus-circle',
    icLike: 'thumbs-up',
    icShare: 'share-network',
    icCellphone: 'device-mobile',
    icSms: 'chat-text',
    icCall: 'phone-outgoing',
    icAdjust: 'faders',
    icClockPackage: 'calendar-check',
    icListHistory: 'list-checks',
    icCalendar: 'calendar-dots',
    icPhoneSupport: 'phone-plus',
    icSupport: 'headset',
    icSupportRequest: 'sim-card',
    icSave: 'bookmark-simple',
    icAttachCircle: 'paperclip',
    icPeople: 'users-three',
    icAddMember: 'user-plus',
    icCamera: 'camera',
    icSticker: 'sticker',
    icVideoOff: 'video-camera-slash',
    icChat: 'chats-circle',
    icScanSerial: 'barcode',
    icEditSmall: 'pencil-simple-line',
    icClockSchedule: 'clock-afternoon',
    icVolumeRemind: 'speaker-high',
    ic_ticket: 'ticket',
    ic_ticket_time: 'clock-countdown',
    ic_ticket_date: 'calendar-star',
    ic_ticket_location: 'map-pin-area',
    ic_card_note: 'note-pencil',
    ic_gift_list: 'list-star',
  },
  (name) => onGrid(32, () => tool(name)),
);

/** A white sign on a coloured plate: reads on any ground. */
const plates = each<[Pigment, string]>(
  {
    icShutdown: ['red', 'phone-disconnect-fill'],
    icUploadAvatar: ['pink', 'camera-fill'],
    icSend: ['pink', 'paper-plane-right-fill'],
    icEditFill: ['violet', 'pencil-simple-fill'],
    icRefresh: ['teal', 'arrow-clockwise-bold'],
    icDoveDone: ['green', 'check-fat-fill'],
    icCallMissed: ['red', 'phone-x-fill'],
    icCallOut: ['blue', 'phone-outgoing-fill'],
    icCallIn: ['teal', 'phone-incoming-fill'],
    icTransfer: ['pink', 'arrows-left-right-bold'],
  },
  ([pigment, name]) => onGrid(32, () => disc(pigment, sign(name, 48, 47, 46))),
);

/**
 * An arrowhead pointing down, mirrored about x = 48. The Q points pull the line without lying on
 * it: the upper edge leaves its corners at y 28 and sags to 31 in the middle (0.25 * 28 + 0.5 * 34
 * + 0.25 * 28), and the tip is rounded off at y 70, not at the 74 written in the path. Z draws the
 * left flank back to the start. icPolygon passes it through trimmed, which cuts the picture to its
 * outline, so the proportions count here and the place on the grid does not.
 */
const pointer = 'M16 28Q48 34 80 28L54 66Q48 74 42 66Z';

/**
 * byKey runs while this module loads, so a key that the BaseIcons registry lacks throws on import,
 * before anything is drawn. Order matters: a key written further down replaces the same key from a
 * table spread above it, which is how icShutdown comes out at 64 points. The third argument of
 * trimmed is width over height, so 12 / 7 suits a place 12 wide and 7 high. In icMessageUnread the
 * mask hides a circle of radius 19 and the dot has radius 13, which leaves a clear ring of 6 units
 * between bubble and dot.
 */
export const recipes = byKey('BaseIcons', {
  ...lines,
  icTick: tick,
  ...whiteLines,
  ...duotone,
  ...plates,
  // Three dots that a row's end is recognised by, also where they are shown at 20.
  icMore: onGrid(28, () =>
    [18, 48, 78].map((y) => `<circle cx="48" cy="${y}" r="10.5" fill="${C.primaryDarkBg}"/>`).join(''),
  ),
  icPackage: onGrid(32, () => dataPackLine(C.primaryDarkBg, C.activeBtnBorder)),
  icShutdown: onGrid(64, () => disc('red', sign('phone-disconnect-fill', 48, 47, 50))),
  // Always tinted: the plus is cut out of its disc.
  icDoveAddCircle: onGrid(20, () => sign('plus-circle-fill', 48, 48, 92)),
  icDropDown: trimmed(
    12,
    () =>
      `<path d="M8 8L48 46L88 8" fill="none" stroke="${C.primaryDarkBg}" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/>`,
    12 / 7,
  ),
  icContacts: trimmed(27, () => tool('address-book'), 27 / 32),
  icClearButton: onGrid(
    20,
    () =>
      `<circle cx="48" cy="48" r="42" fill="${PIGMENT.moonlight[0]}"/>${sign('x-bold', 48, 48, 46, C.primaryDarkBg)}`,
  ),
  // Ten points wide: hardly more than the sign.
  icDovePuzzleRight: onGrid(16, () => disc('green', sign('check-bold', 48, 47, 64))),
  icDovePuzzleWrong: onGrid(16, () => disc('red', sign('x-bold', 48, 47, 62))),
  icMessageUnread: onGrid(
    28,
    () =>
      // Cut out around the dot, so that the whole can be tinted, too.
      `<mask id="unread" maskUnits="userSpaceOnUse" x="0" y="0" width="96" height="96"><rect width="96" height="96" fill="#fff"/><circle cx="76" cy="20" r="19" fill="#000"/></mask><g mask="url(#unread)">${glyph('chat-circle-dots', '#6B686A')}</g><circle cx="76" cy="20" r="13" fill="#E31D93"/>`,
  ),
  // What is on is filled, what is off is a line.
  icMic: onGrid(28, () => sign('microphone-fill', 48, 48, 84, C.primaryDarkBg)),
  icCameraOn: onGrid(28, () => sign('video-camera-fill', 48, 48, 84, C.primaryDarkBg)),
  icLoudSpeakerOn: onGrid(28, () => sign('speaker-high-fill', 48, 48, 84, C.primaryDarkBg)),
  icQrSmall: onGrid(24, () => tool('qr-code', { line: C.primary, tone: '#FFD7EF' })),
  icPlay: onGrid(32, () => sign('play-circle-fill', 48, 48, 96, '#E31D93')),
  icPolygon: trimmed(18, () => at(0, 0, solid(pointer, 'cream', { drop: 0 }))),
});
