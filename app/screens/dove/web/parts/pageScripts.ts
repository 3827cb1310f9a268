import { device } from '@/platform/device';

/** Tells a page what it runs on. */
export const aboutPhone = `window.injectedVariable = ${JSON.stringify({ mode: 'mobile', os: device.os })};`;

/** Pages are as wide as the phone and don't zoom. */
export const FIT = `
(function () {
  var fit = document.querySelector('meta[name=viewport]') || document.createElement('meta');
  fit.name = 'viewport';
  fit.content = 'width=device-width,initial-scale=1,user-scalable=0,minimum-scale=1,maximum-scale=1';
  if (!fit.parentNode && document.head) document.head.appendChild(fit);
})();
true;`;

const FONT =
  'https://fonts.googleapis.com/css2?family=Be+Vietnam+Pro:ital,wght@0,100;0,400;0,600;0,700;1,500&display=swap';

/** Content without an address, in the app's own type. */
export const asDocument = (html: string) =>
  `<header><style>@import url('${FONT}'); * { font-family: 'Be Vietnam Pro' !important; }</style></header><body>${html}</body>`;
