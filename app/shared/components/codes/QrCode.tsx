import { useMemo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { qrPath, qrSquares } from './qrSquares';

interface Props {
  /** What a reader finds in it. */
  value: string;
  size: number;
  /** Of its squares; the ground is the caller's. */
  color?: string;
}

/** More than a code can hold leaves its place empty. */
const squaresOf = (text: string) => {
  try {
    return qrSquares(text);
  } catch {
    return [];
  }
};

/** A QR code without margin or ground of its own. */
export default function QrCode({ value, size, color = '#000000' }: Props) {
  const squares = useMemo(() => squaresOf(value), [value]);
  const grid = squares.length;
  if (!grid) return null;
  return (
    <Svg accessibilityLabel="Mã QR" width={size} height={size} viewBox={`0 0 ${grid} ${grid}`}>
      <Path d={qrPath(squares)} fill={color} />
    </Svg>
  );
}
