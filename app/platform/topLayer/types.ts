import type { ReactNode } from 'react';

/** What lies above all screens and sheets, and takes every tap: the dialogs of the whole app. */
export interface TopLayerProps {
  visible: boolean;
  /** What a screen reader calls it. */
  'aria-label'?: string;
  /** The phone's back key. */
  onBack: () => void;
  children: ReactNode;
}
