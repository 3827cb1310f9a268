import DrawingPlayer from './DrawingPlayer';
import { ringingDefinition, ringingDrawing } from './ringingDocument';

/** Pako with a receiver at his ear, until an agent answers. */
export default function CallRingingAnimation(size: { width: number; height: number }) {
  return <DrawingPlayer {...size} title="Đang gọi" drawing={ringingDrawing} definition={ringingDefinition} />;
}
