import { speech } from '../speech';
import { isAbout } from './isAbout';
import type { PushPayload, PushPlace } from './types';

const STAYS = 8000;
/** How far up a notice is pushed until it goes (points). */
const AWAY = 12;

const shown = new Map<HTMLElement, PushPayload>();

export function takeNoticesBack(conversation: PushPlace) {
  for (const [notice, payload] of shown) {
    if (!isAbout(payload, conversation)) continue;
    notice.remove();
    shown.delete(notice);
  }
}

/**
 * The phone's banner for a push, drawn at the top of the page. As on phones, a push upwards clears what lies below it,
 * and a conversation has one at a time.
 */
export function showNotice(payload: PushPayload, onTap: () => void) {
  takeNoticesBack(payload);
  const { title = 'Velkor', body = '' } = payload;
  const notice = document.createElement('button');
  const words = `Thông báo: ${String(title)}, ${String(body)}`;
  notice.setAttribute('aria-label', words);
  notice.style.cssText =
    'position:fixed;z-index:2147483647;top:12px;left:12px;right:12px;border:0;border-radius:18px;padding:12px 16px;text-align:left;font:14px "BeVietnamPro-Regular",system-ui;color:#10186B;touch-action:none;background:rgba(255,255,255,.96);box-shadow:0 8px 28px rgba(16,24,107,.35);cursor:pointer';
  const heading = document.createElement('b');
  heading.textContent = String(title);
  const text = document.createElement('div');
  text.textContent = String(body);
  notice.append(heading, text);
  const hide = () => {
    notice.remove();
    shown.delete(notice);
  };
  notice.onclick = () => {
    hide();
    onTap();
  };
  let from = 0;
  notice.addEventListener('pointerdown', ({ clientY, pointerId }) => {
    from = clientY;
    notice.setPointerCapture?.(pointerId);
  });
  notice.addEventListener('pointermove', ({ clientY, buttons }) => {
    if (buttons && from - clientY > AWAY) hide();
  });
  document.body.append(notice);
  speech.say(words);
  shown.set(notice, payload);
  setTimeout(hide, STAYS);
}
