import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';

const file = require('zxing-wasm/reader/zxing_reader.wasm') as string | { uri: string };
const uri = typeof file === 'string' ? file : file.uri;

// The library would fetch its reader from a public host.
prepareZXingModule({ overrides: { locateFile: () => uri } });

const detector = new BarcodeDetector({
  formats: ['qr_code', 'code_128', 'data_matrix', 'ean_13', 'pdf417'],
});

/** The text of the first code in a picture; undefined when there is none. */
export async function readCode(picture: HTMLVideoElement | ImageBitmap): Promise<string | undefined> {
  const [code] = await detector.detect(picture);
  return code?.rawValue;
}
