import { useMemo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { barcodeStripes } from './stripes';
import { qrPath } from './qrSquares';

interface Props {
  /** What a reader finds in it. */
  value: string;
  maxWidth: number;
  height?: number;
}

const STRIPE = 2;

/** A CODE128 barcode without margin or ground of its own. A text that it can't hold leaves its place empty. */
export default function Barcode({ value, maxWidth, height = 100 }: Props) {
  const stripes = useMemo(() => barcodeStripes(value), [value]);
  if (!stripes.length) return null;
  return (
    <Svg
      accessibilityLabel="Mã vạch"
      width={Math.min(maxWidth, stripes.length * STRIPE)}
      height={height}
      viewBox={`0 0 ${stripes.length} 1`}
      preserveAspectRatio="none"
    >
      <Path d={qrPath([stripes])} fill="#000000" />
    </Svg>
  );
}
