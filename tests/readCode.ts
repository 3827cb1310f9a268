import fs from 'node:fs';
import { createRequire } from 'node:module';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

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
