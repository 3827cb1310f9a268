import type { ImageSourcePropType } from 'react-native';

/** Something that swings slowly about its place, like a lantern in the sky. */
export interface DriftingThing {
  left: number;
  top: number;
  width: number;
  height: number;
  /** A picture, or a bar of a colour. */
  look: ImageSourcePropType | string;
  /** How far it goes to either side, and half of how far it sinks (or rises, below 0), in points. */
  reach: readonly [x: number, y: number];
  /** Seconds until it is back. */
  period: number;
}

export interface DriftingProps {
  /** The same ones as long as it is shown. */
  things: DriftingThing[];
  /** They rest where they are without this. */
  moving: boolean;
}

/** So slow a thing needs no more pictures a second to seem smooth, and each of them costs. */
export const RATE = 2;

/** Where it is after a part of its period, as shares of its reach: on a round way that begins at its place. */
export const placeAt = (part: number): [x: number, y: number] => [
  Math.sin(part * 2 * Math.PI),
  1 - Math.cos(part * 2 * Math.PI),
];
