import { useState } from 'react';
import { View } from 'react-native';
import { settings } from '@/constants/settings';
import type { MapProps, MapRegion } from './types';

/** Degrees from one street to the next; every third one is wide. */
const BLOCK = 0.006;
const MOST = 40;
const GROUND = '#E8EFF7';
const STREET = '#FFFFFF';
const AVENUE = '#FCE2A0';
const PARK = '#CDEBCB';
const WATER = '#BDE2F7';

/** The same town at every visit: what lies on a block follows from its place. */
const lotOf = (x: number, y: number) => {
  const sign = Math.abs(Math.sin(x * 127.1 + y * 311.7) * 43758.5) % 1;
  return sign < 0.08 ? WATER : sign < 0.2 ? PARK : null;
};

const numbersWithin = (middle: number, span: number, step: number) => {
  const first = Math.ceil((middle - span / 2) / step) - 1;
  return Array.from({ length: Math.min(MOST, Math.ceil(span / step) + 2) }, (_, i) => first + i);
};

/** Streets and blocks in pixels, for a square of `size`. */
function drawTown({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion, size: number) {
  const step = BLOCK * 2 ** Math.max(0, Math.ceil(Math.log2(longitudeDelta / (BLOCK * 12))));
  const columns = numbersWithin(longitude, longitudeDelta, step);
  const rows = numbersWithin(latitude, latitudeDelta, step);
  const left = (x: number) => ((x * step - longitude) / longitudeDelta + 0.5) * size;
  const top = (y: number) => (0.5 - (y * step - latitude) / latitudeDelta) * size;
  return { columns, rows, left, top };
}

/** Browsers have no map of their own: a drawn town shows where the pin is and how the map moves. */
export default function StreetMap({ region, duration, marker, color, style }: MapProps) {
  const [size, setSize] = useState(0);
  const { columns, rows, left, top } = drawTown(region, size);
  const wide = (n: number) => (n % 3 === 0 ? 9 : 4);
  const move = `all ${Math.min(duration, 400)}ms ease-out`;
  return (
    <View
      style={[{ overflow: 'hidden', backgroundColor: GROUND }, style]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout.width)}
    >
      {columns.flatMap((x) =>
        rows.map((y) => {
          const lot = lotOf(x, y);
          return lot ? (
            <div
              key={`${x} ${y}`}
              style={{
                position: 'absolute',
                left: left(x) + 8,
                top: top(y + 1) + 8,
                width: left(x + 1) - left(x) - 16,
                height: top(y) - top(y + 1) - 16,
                borderRadius: 8,
                background: lot,
                transition: move,
              }}
            />
          ) : null;
        }),
      )}
      {columns.map((x) => (
        <div
          key={`column ${x}`}
          style={{
            position: 'absolute',
            top: 0,
            bottom: 0,
            left: left(x) - wide(x) / 2,
            width: wide(x),
            background: x % 3 ? STREET : AVENUE,
            transition: move,
          }}
        />
      ))}
      {rows.map((y) => (
        <div
          key={`row ${y}`}
          style={{
            position: 'absolute',
            left: 0,
            right: 0,
            top: top(y) - wide(y) / 2,
            height: wide(y),
            background: y % 3 ? STREET : AVENUE,
            transition: move,
          }}
        />
      ))}
      {settings.position && (
        <div
          style={{
            position: 'absolute',
            left: ((settings.position.longitude - region.longitude) / region.longitudeDelta + 0.5) * size - 8,
            top: (0.5 - (settings.position.latitude - region.latitude) / region.latitudeDelta) * size - 8,
            width: 16,
            height: 16,
            borderRadius: 8,
            border: '3px solid #fff',
            boxSizing: 'border-box',
            background: '#2E8FE8',
            boxShadow: '0 0 0 12px rgba(46,143,232,0.2)',
            transition: move,
          }}
        />
      )}
      {marker !== undefined && (
        <svg
          role="img"
          aria-label={marker}
          viewBox="0 0 24 32"
          style={{ position: 'absolute', left: size / 2 - 17, top: size / 2 - 44, width: 34, height: 45 }}
        >
          <path d="M12 31C7 24 1 19 1 12a11 11 0 0 1 22 0c0 7-6 12-11 19z" fill={color} />
          <circle cx="12" cy="12" r="4.5" fill="#fff" />
        </svg>
      )}
    </View>
  );
}
