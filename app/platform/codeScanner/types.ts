import type { ReactNode } from 'react';

/** One read of the camera; `data` is the code's text. */
export interface CodeScanResult {
  data: string;
}

export type CodeKind = 'qr' | 'code128';

export interface CodeScannerProps {
  /** Which kinds count; without it, all that the camera knows. */
  kinds?: readonly CodeKind[];
  facing?: 'back' | 'front';
  torch?: boolean;
  /** It fills a place of any form instead of a square. */
  tall?: boolean;
  /** 0 to 1. */
  zoom?: number;
  /** Lies over the camera's picture and under whatever can be pressed. */
  mask?: ReactNode;
  /** Stands in the picture's place while the camera may not be used. */
  refused: ReactNode;
  /** The user's answer when the camera has asked for its permission. */
  onAnswer?: (allowed: boolean) => void;
  /** Called again for a code that stays in sight, 2 seconds after its last read. Without it, nothing is read. */
  onRead?: (result: CodeScanResult) => void;
}

/** The texts of all QR codes in a picture, by its address; it fails when the picture can't be read. */
export type ReadPicture = (uri: string) => Promise<string[]>;

export const REARM_MS = 2000;
