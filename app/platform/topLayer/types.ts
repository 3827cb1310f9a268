import type { ReactNode } from 'react';

/** What lies above all screens and sheets, and takes every tap: the dialogs of the whole app. */
export interface TopLayerProps {
  visible: boolean;
  /** What a screen reader calls it. */
  'aria-label'?: string;
  /** The phone's back key. */
  onBack: () => void;
  /** In browsers whoever types goes on meanwhile. A phone's keyboard would lie above it. */
  letsType?: boolean;
  children: ReactNode;
}
