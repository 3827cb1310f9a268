import { runInNewContext } from 'node:vm';
import { SVGatorPlayer } from './SVGatorPlayer';

const square = '<svg id="a" viewBox="0 0 206 206"><g width="7"/></svg>';
const WINDOW = 400;

test.each([
  ['a width takes its height from the drawing', { width: 150 }, square, 150, 150],
  ['a share is one of nine tenths of the window', { width: '50%' as const }, square, '50%', 180],
  ['no size fills nine tenths of the window', {}, square, '100%', 360],
  ['a height stays as it is', { height: 90 }, square, '100%', 90],
  ['a wide drawing keeps its ratio', { width: 100 }, '<svg viewBox="0 0 200 50"></svg>', 100, 25],
  [
    "the drawing's own size wins over its view box",
    { width: 100 },
    "<svg WIDTH='10' height='20' viewBox='0 0 9 9'>",
    100,
    200,
  ],
  ['a drawing without any size is square', { width: 80 }, '<svg id="a"></svg>', 80, 80],
])('%s', (_name, props, markup, width, height) => {
  const { newProps, styles } = SVGatorPlayer.getWebViewProps(props, markup, WINDOW);
  expect(styles.container.width).toBe(width);
  expect(styles.webView.height).toBe(height);
  expect(newProps).not.toHaveProperty('width');
});

test('the script that is injected still runs after it was shortened', () => {
  const posted: string[] = [];
  const listeners: Record<string, (offset: number) => void> = {};
  const player = {
    totalTime: 1500,
    on: (name: string, tell: (offset: number) => void) => void (listeners[name] = tell),
  };
  runInNewContext(SVGatorPlayer.getInjectCode(), {
    window: { ReactNativeWebView: { postMessage: (text: string) => posted.push(text) } },
    document: { querySelector: () => ({ svgatorPlayer: player }) },
  });
  expect(Object.keys(listeners)).toEqual(['reverse', 'pause', 'restart', 'stop', 'end', 'play']);
  listeners.end(40);
  expect(posted).toEqual(['{"event":"end","offset":40}']);
});

test('a style rule loses its white space and its last semicolon', () => {
  expect(SVGatorPlayer.shortenCode('html, body {\n  margin: 0;\n  padding: 0;\n}')).toBe(
    'html,body{margin:0;padding:0}',
  );
});
