import JsBarcode from 'jsbarcode';

interface Drawing {
  encodings?: { data: string }[];
}

/** The stripes of a CODE128 barcode from left to right, true for the dark ones; none for a text that it can't hold. */
export function barcodeStripes(text: string): boolean[] {
  const drawing: Drawing = {};
  try {
    JsBarcode(drawing, text, { format: 'CODE128' });
  } catch {
    return [];
  }
  return Array.from(drawing.encodings?.map(({ data }) => data).join('') ?? '', (stripe) => stripe === '1');
}
