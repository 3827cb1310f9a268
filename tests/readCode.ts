import fs from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from 'playwright-core';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { inView } from './enter';

const file = createRequire(__filename).resolve('zxing-wasm/reader/zxing_reader.wasm');
let ready = false;

/** What a till's scanner finds in a picture. */
export async function readCode(picture: Uint8Array) {
  if (!ready) {
    const wasm = fs.readFileSync(file);
    prepareZXingModule({
      overrides: {
        wasmBinary: wasm.buffer.slice(wasm.byteOffset, wasm.byteOffset + wasm.byteLength) as ArrayBuffer,
      },
    });
    ready = true;
  }
  const found = await readBarcodes(picture, { formats: ['QRCode', 'Code128'] });
  return found.map(({ text }) => text);
}

/** What the till reads off the screen. */
export async function scan(page: Page, name: 'Mã QR' | 'Mã vạch') {
  const code = inView(page.getByLabel(name));
  await code.waitFor();
  // With the quiet ground around it.
  return readCode(await code.locator('xpath=..').screenshot());
}
