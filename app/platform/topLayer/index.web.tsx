import { useEffect, type MouseEvent } from 'react';
import { createPortal } from 'react-dom';
import { Modal } from 'react-native';
import { onBackKey } from '../backKey';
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

/** The toolkit's own window takes the focus, and every letter with it. This one takes the back key alone. */
function LettingType({ onBack, children }: Pick<TopLayerProps, 'onBack' | 'children'>) {
  useEffect(() => onBackKey(() => (onBack(), true)), [onBack]);
  // The toolkit's windows below listen for themselves.
  useEffect(() => {
    const take = (event: KeyboardEvent) => event.key === 'Escape' && event.stopImmediatePropagation();
    window.addEventListener('keyup', take, true);
    return () => window.removeEventListener('keyup', take, true);
  }, []);
  return createPortal(
    <div style={PLACE} onMouseDown={keepFocus}>
      {children}
    </div>,
    document.body,
  );
}

/** What opens last lies on top. */
export default function TopLayer({ visible, onBack, letsType, ...props }: TopLayerProps) {
  if (!visible) return null;
  if (letsType) return <LettingType onBack={onBack}>{props.children}</LettingType>;
  return <Modal transparent onRequestClose={onBack} {...props} />;
}
