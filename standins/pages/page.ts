import fs from 'node:fs';
import { createRequire } from 'node:module';
import { pageBridge } from '../../app/platform/webView/pageBridge.web';
import { RawReply, type Routes } from '../http';

export const escapeText = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.codePointAt(0)};`);

const resolve = createRequire(__filename).resolve;
const FACES: Record<string, string> = { 400: '400Regular', 600: '600SemiBold' };
/** The app's own letters, for the pages that it shows. */
const faces = Object.keys(FACES)
  .map((weight) => `@font-face{font-family:Velkor;font-weight:${weight};src:url(/letters/${weight})}`)
  .join('');

export const routes: Routes = {
  'GET /letters/:weight': ({ params }) => {
    const face = FACES[params.weight] ?? FACES[400];
    const file = resolve(`@expo-google-fonts/be-vietnam-pro/${face}/BeVietnamPro_${face}.ttf`);
    return new RawReply(200, fs.readFileSync(file), {
      'content-type': 'font/ttf',
      'cache-control': 'max-age=86400',
    });
  },
};

/** A web page as a phone would show it. Where the app's header tells the title, the page needn't. Links are buttons, the first one is the next step. */
export const page = (title: string, content: string, { centred = true, titled = true } = {}) =>
  new RawReply(
    200,
    `<!doctype html><html lang="vi"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>${pageBridge}<style>${faces}body{font:15px/1.6 Velkor,system-ui;margin:0;padding:28px 20px 40px;color:#2C1148;background:#fff;text-align:${centred ? 'center' : 'left'}}
h2,h3{font-weight:600}h2{margin:0 0 12px;font-size:20px}h3{font-size:16px;margin:20px 0 4px}p,ul{margin:0 0 10px}
a{display:block;margin:12px 0;padding:12px;border-radius:14px;background:#2465FD;color:#fff;text-align:center;text-decoration:none}a+a{background:#fff;color:#2465FD}
li.now{color:#9A4B00;font-weight:600}.lead{background:#FFF0C7;margin:-28px -20px 20px;padding:24px 20px}</style></head>
<body>${titled ? `<h2>${title}</h2>` : ''}${content}</body></html>`,
    { 'content-type': 'text/html; charset=utf-8' },
  );
