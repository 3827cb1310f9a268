import type { ShowFrame } from './types';

const NARROW = 600;
/** Names our own frame. Browsers hide the frame from a page that another site has put there. */
const OWN = 'phone';
/** The app around has closed a payment's page by then (ms). */
const CLOSING = 1500;

/**
 * Somebody's page shows ours: whoever presses there may not know what. Or a payment's page has led back to the app, which
 * is around it.
 */
function leaveFrame() {
  const { search } = location;
  if (new URLSearchParams(search).has('orderType'))
    window.parent.postMessage({ wants: `velkor://pay${search}` }, '*');
  setTimeout(() => (document.getElementById('framed')!.hidden = false), CLOSING);
}

/** The frame holds the same page again, so sizes, dialogs and pinned parts all measure the phone. */
export const showFrame: ShowFrame = () => {
  if (window.self !== window.top) {
    const isOwn = window.frameElement?.id === OWN;
    if (!isOwn) leaveFrame();
    return !isOwn;
  }
  if (window.innerWidth < NARROW) return false;
  const frame = document.createElement('iframe');
  frame.id = OWN;
  frame.title = 'Velkor';
  frame.src = location.href;
  frame.allow = 'camera; microphone; clipboard-write; clipboard-read; geolocation; autoplay';
  frame.style.cssText =
    'width:390px;height:min(844px,calc(100vh - 48px));border:0;border-radius:36px;background:#10186B;box-shadow:0 0 0 10px #1C2478,0 24px 64px rgba(16,24,107,.55)';
  document.body.style.cssText =
    'margin:0;height:100vh;display:flex;align-items:center;justify-content:center;background:linear-gradient(160deg,#1F3BB3,#7A4FD8 60%,#F26FB7)';
  document.body.replaceChildren(frame);
  return true;
};
