import type { ReactNode } from 'react';

/** One read of the camera; `data` is the code's text. */
export interface CodeScanResult {
  data: string;
}

export interface CodeScannerProps {
  /** 0 to 1. */
  zoom?: number;
  /** Stands in the picture's place while the camera may not be used. */
  refused: ReactNode;
  /** The user's answer when the camera has asked for its permission. */
  onAnswer: (allowed: boolean) => void;
  /** Called again for a code that stays in sight, 2 seconds after its last read. */
  onRead: (result: CodeScanResult) => void;
}

export const REARM_MS = 2000;
