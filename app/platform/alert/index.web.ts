import { putAway } from '../putAway';
import type { ShowAlert } from './types';

/** A face of its own: browsers would smear the regular one. */
const BOLD = 'font:15px "BeVietnamPro-SemiBold",system-ui';

/** The browser's toolkit has no alert of this kind: a plain dialog element stands in for it. */
export const showAlert: ShowAlert = (title, message, buttons = [{ text: 'OK' }], options = {}) => {
  const dialog = document.createElement('dialog');
  dialog.style.cssText =
    'border:0;border-radius:14px;padding:20px;max-width:280px;font:15px "BeVietnamPro-Regular",system-ui;text-align:center';
  const isDark = options.userInterfaceStyle === 'dark';
  if (isDark) dialog.style.cssText += ';background:#232838;color:#FFFFFF';
  dialog.setAttribute('aria-label', title);
  const heading = document.createElement('b');
  heading.textContent = title;
  heading.style.cssText = BOLD;
  const text = document.createElement('p');
  text.textContent = message;
  dialog.append(heading, text);
  for (const button of buttons) {
    const element = document.createElement('button');
    element.textContent = button.text;
    element.style.cssText = `border:0;background:none;color:${isDark ? '#8FB4FF' : '#1F3BB3'};${BOLD};padding:8px 14px`;
    element.onclick = () => {
      putAway(dialog);
      button.onPress?.();
    };
    dialog.append(element);
  }
  dialog.oncancel = (event) => {
    event.preventDefault();
    if (options.cancelable !== false) putAway(dialog);
  };
  document.body.append(dialog);
  dialog.showModal();
};
