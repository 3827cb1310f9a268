import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
import type { CodeKind } from './types';

const file = require('zxing-wasm/reader/zxing_reader.wasm') as string | { uri: string };
const uri = typeof file === 'string' ? file : file.uri;

// The library would fetch its reader from a public host.
prepareZXingModule({ overrides: { locateFile: () => uri } });

const detector = new BarcodeDetector({
  formats: ['qr_code', 'code_128', 'data_matrix', 'ean_13', 'pdf417'],
});

const FORMATS = { qr: 'qr_code', code128: 'code_128' } as const;

/** The texts of the codes in a picture, of these kinds only if any are named. */
export async function readCodes(
  picture: HTMLVideoElement | ImageBitmap,
  kinds?: readonly CodeKind[],
): Promise<string[]> {
  const formats = kinds?.map((kind): string => FORMATS[kind]);
  const codes = await detector.detect(picture);
  return codes.filter(({ format }) => !formats || formats.includes(format)).map(({ rawValue }) => rawValue);
}
