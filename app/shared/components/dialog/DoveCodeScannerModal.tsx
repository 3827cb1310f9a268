import DovePrimaryButton from '../buttons/DovePrimaryButton';
import { ScannerCard, type ScannerModalProps } from './scannerCard';

/** Reads a code with the camera. */
export default function DoveCodeScannerModal(props: ScannerModalProps) {
  return (
    <ScannerCard
      {...props}
      button={(title, onPress) => (
        <DovePrimaryButton title={title} delta={4} style={{ marginTop: 16 }} onPress={onPress} />
      )}
    />
  );
}
