import type { MouseEvent } from 'react';
import { createPortal } from 'react-dom';
import { Modal } from 'react-native';
import type { TopLayerProps } from './types';

/** As high as the toolkit's own windows: of those, too, the last one lies on top. */
const PLACE = {
  position: 'fixed',
  inset: 0,
  zIndex: 9999,
  display: 'flex',
  flexDirection: 'column',
} as const;
const keepFocus = (event: MouseEvent) => event.preventDefault();

/** What opens last lies on top. */
export default function TopLayer({ visible, onBack, letsType, ...props }: TopLayerProps) {
  if (!visible) return null;
  // The toolkit's own window takes the focus, and every letter with it.
  if (letsType)
    return createPortal(
      <div style={PLACE} onMouseDown={keepFocus}>
        {props.children}
      </div>,
      document.body,
    );
  return <Modal transparent onRequestClose={onBack} {...props} />;
}
