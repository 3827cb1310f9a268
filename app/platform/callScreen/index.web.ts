import { showAlert } from '../alert';
import type { CallScreen, CallScreenEvents, ShownCall } from './types';

const ALLOWED = 'velkor-call-account';

let events: CallScreenEvents | undefined;
let card: { uuid: string; element: HTMLElement } | undefined;

const STYLE = {
  card: 'position:fixed;z-index:99999;top:calc(env(safe-area-inset-top) + 12px);left:12px;right:12px;max-width:420px;margin:0 auto;box-sizing:border-box;display:flex;align-items:center;gap:12px;padding:14px 16px;border-radius:24px;background:#10186Bf2;color:#fff;box-shadow:0 12px 32px #10186B66;font:14px "BeVietnamPro-Regular",system-ui',
  words: 'flex:1;min-width:0;overflow:hidden;text-overflow:ellipsis;white-space:nowrap',
  name: 'display:block;overflow:hidden;text-overflow:ellipsis;font:600 17px "BeVietnamPro-SemiBold",system-ui',
  button: 'border:0;border-radius:22px;height:44px;padding:0 16px;color:#fff;font:inherit;cursor:pointer',
};

const make = (tag: string, text: string, style: string) => {
  const element = document.createElement(tag);
  element.textContent = text;
  element.style.cssText = style;
  return element;
};

function close() {
  card?.element.remove();
  card = undefined;
}

/**
 * A dialog keeps the focus within itself: it hears on the document where that goes. The card is one more stop of it,
 * between its last part and its first, where the toolkit has an empty mark at each end.
 */
const MARK = '[role=presentation][tabindex="0"]:empty';
if (typeof window !== 'undefined')
  window.addEventListener(
    'focus',
    (event) => {
      if (!card || !(event.target instanceof HTMLElement)) return;
      const isMark = event.target.matches(MARK);
      if (!isMark && !card.element.contains(event.target)) return;
      event.stopPropagation();
      if (isMark) card.element.querySelector('button')!.focus();
    },
    true,
  );

const button = (text: string, colour: string, tell: () => void) => {
  const one = make('button', text, `${STYLE.button};background:${colour}`);
  one.onclick = () => {
    close();
    tell();
  };
  return one;
};

/** A card at the window's upper edge plays the phone's call screen, and the notice that stands in for it. */
function open({ uuid, name, hasVideo }: ShownCall, ...buttons: HTMLElement[]) {
  close();
  const element = make('div', '', STYLE.card);
  element.setAttribute('role', 'region');
  element.setAttribute('aria-label', 'Cuộc gọi đến');
  const words = make('div', '', STYLE.words);
  // Said when it comes, while the focus stays where somebody types.
  words.setAttribute('role', 'alert');
  words.append(make('b', name, STYLE.name), hasVideo ? 'Gọi video qua Velkor' : 'Gọi điện qua Velkor');
  element.append(words, ...buttons);
  document.body.prepend(element);
  card = { uuid, element };
}

export const callScreen: CallScreen = {
  isAllowed: () => Promise.resolve(localStorage.getItem(ALLOWED) === '1'),
  allow: () =>
    new Promise((answer) => {
      const choose = (next: boolean) => () => {
        if (next) localStorage.setItem(ALLOWED, '1');
        answer(next);
      };
      showAlert(
        'Velkor xin cấp quyền',
        'Velkor cần cấp quyền này để thực hiện cuộc gọi miễn phí. Đồng ý nhé!',
        [
          { text: 'Để sau', onPress: choose(false) },
          { text: 'OK', onPress: choose(true) },
        ],
        { cancelable: false },
      );
    }),
  listen(given) {
    events = given;
    return () => {
      events = undefined;
    };
  },
  show(call) {
    open(
      call,
      button('Từ chối', '#D91E4A', () => events?.onEnd(call.uuid)),
      button('Trả lời', '#0FA36B', () => events?.onAnswer(call.uuid)),
    );
  },
  announce(call) {
    open(
      call,
      button('Mở Velkor', '#0FA36B', () => window.focus()),
    );
    return close;
  },
  handOver: () => window.focus(),
  speaker: () => {},
  mute: () => {},
  end(uuid) {
    if (card?.uuid === uuid.toLowerCase()) close();
  },
  miss: () => {},
  endAll: close,
  after(ms, run) {
    const timer = setTimeout(run, ms);
    return () => clearTimeout(timer);
  },
};
