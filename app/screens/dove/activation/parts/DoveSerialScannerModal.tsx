import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useAppTheme } from '@/theme/useAppTheme';
import { isSerialCode } from './simCodes';
import SimScanner, { type SimScannerProps } from './SimScanner';

/** Reads the barcode of the serial that is printed on the SIM card. */
export default function DoveSerialScannerModal(props: SimScannerProps) {
  const { images } = useAppTheme();
  return (
    <SimScanner
      {...props}
      title="Quét mã vạch Serial"
      kind="code128"
      mask={images.substract_serial_scanner}
      isOurs={isSerialCode}
      refusal="Serial SIM không hợp lệ. Di chuyển camera đến mã vạch Serial trên SIM để quét nhé!"
      foot={<DovePrimaryButton delta={4} title="Hủy" onPress={() => props.onCloseModal?.()} />}
    />
  );
}
