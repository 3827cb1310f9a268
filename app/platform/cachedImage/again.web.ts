/** So long after a picture has failed it is asked for once more, in ms; from then on, whenever the line is back. */
const PAUSE = 3000;

/** Calls once, when a picture that has failed so often may come. Gives what calls that off. */
export function whenWorthTrying(failures: number, again: () => void) {
  const stop = () => {
    clearTimeout(timer);
    window.removeEventListener('online', go);
  };
  const go = () => {
    stop();
    again();
  };
  const timer = failures === 1 ? setTimeout(go, PAUSE) : undefined;
  window.addEventListener('online', go);
  return stop;
}

/** React Native's own pictures load through `new Image()`, and would stay away for good after one lost reply. */
export function retryLostPictures() {
  if (typeof window === 'undefined' || !window.Image) return;
  const Plain = window.Image;
  window.Image = function (width?: number, height?: number) {
    const image = new Plain(width, height);
    let failures = 0;
    image.addEventListener('error', () => {
      // Nobody waits for it any more.
      if (!image.onload) return;
      whenWorthTrying(++failures, () => {
        const address = image.src;
        if (image.onload) image.src = address;
      });
    });
    return image;
  } as unknown as typeof window.Image;
}
