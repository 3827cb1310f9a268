import { Modal } from 'react-native';
import type { TopLayerProps } from './types';

/** What opens last lies on top. */
export default function TopLayer({ visible, onBack, ...props }: TopLayerProps) {
  return visible && <Modal transparent onRequestClose={onBack} {...props} />;
}
