import type { DimensionValue, ViewStyle } from 'react-native';
import { playerRuntime } from './playerRuntime';

const runtimes: Record<string, string> = { '7c8cb2ed': playerRuntime };

export interface PlayerProps {
  width?: DimensionValue;
  height?: number;
  [setting: string]: unknown;
}

/** Runs in the page: reports what the drawing's player does to the app. */
const LISTENER = `function () {
  var svg = document.querySelector('svg');
  var player = svg && svg.svgatorPlayer;
  var channel = window.ReactNativeWebView;
  if (!player || !channel) return;
  var subscribe = function () {
    ['reverse', 'pause', 'restart', 'stop', 'end', 'play'].forEach(function (event) {
      player.on(event, function (offset) {
        channel.postMessage(JSON.stringify({ event: event, offset: offset }));
      });
    });
  };
  if (player.totalTime) subscribe();
  else player.on('ready', subscribe);
}`;

const HEAD = `<!DOCTYPE html><html><head>
<meta name="viewport" content="width=device-width, initial-scale=1, shrink-to-fit=no">
<style>
  html, body { width: 100%; height: 100%; overflow: hidden; }
  body { margin: 0; padding: 0; }
  svg { position: fixed; top: 0; left: 0; width: 100%; height: 100%; }
</style></head><body>`;

/** What `flex: 0` means on phones. In the browser that would take the height away. */
const RIGID = { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' } as const;

/** Wraps an animated drawing into a page, and sizes the page's view by the drawing. */
export const SVGatorPlayer = {
  getPlayer: (id: string): string | undefined => runtimes[id],

  wrapPage: (markup: string) =>
    SVGatorPlayer.shortenCode(HEAD) + markup + SVGatorPlayer.shortenCode('</body></html>'),

  shortenCode: (text: string) =>
    text
      .replace(/\s{2,}/g, '')
      .replace(/\s*([,{}=;:()?|&])\s*/g, '$1')
      .replace(/;}/g, '}'),

  _formatCode: (script: string) => `(${SVGatorPlayer.shortenCode(script)})(); true;`,
  _mapListener: LISTENER,
  getInjectCode: () => SVGatorPlayer._formatCode(SVGatorPlayer._mapListener),

  _parseAttributes(markup: string): Record<string, string> {
    const [, tag = ''] = /<svg([^>]*)>/.exec(markup) ?? [];
    return Object.fromEntries(
      Array.from(tag.matchAll(/([a-z\d-]+)=(?:"([^"]+)"|'([^']+)')/gi), ([, name, a, b]) => [
        name.toLowerCase(),
        a ?? b,
      ]),
    );
  },

  _getSizes(attributes: Record<string, string> | null | undefined) {
    if (!attributes) return {};
    const box = (attributes.viewbox ?? '').split(' ');
    const svgWidth = Number(attributes.width ?? box[2] ?? 100);
    const svgHeight = Number(attributes.height ?? box[3] ?? 100);
    return { svgWidth, svgHeight, ratio: svgWidth / svgHeight };
  },

  /** The caller's properties with both sizes; a width alone takes the height from the drawing. */
  parseProps(props: PlayerProps, markup: string, windowWidth: number): PlayerProps {
    const { width, height } = props;
    if (height) return { ...props, width: width ?? '100%' };
    const { ratio = 1 } = SVGatorPlayer._getSizes(SVGatorPlayer._parseAttributes(markup));
    const space = windowWidth * 0.9;
    if (typeof width === 'number' && Number.isFinite(width)) return { ...props, height: width / ratio };
    const share = typeof width === 'string' && width.endsWith('%') ? parseFloat(width) / 100 : 1;
    return { ...props, width: width ?? '100%', height: (space * share) / ratio };
  },

  getWebViewProps(props: PlayerProps, markup: string, windowWidth: number) {
    const { width, height, ...others } = SVGatorPlayer.parseProps(props, markup, windowWidth);
    const container: ViewStyle = { ...RIGID, ...(width !== undefined && { width }) };
    const webView: ViewStyle = { ...RIGID, backgroundColor: 'transparent', width: '100%', height };
    return {
      newProps: { ...others, injectedJavaScript: SVGatorPlayer.getInjectCode() },
      styles: { container, webView },
    };
  },
};
