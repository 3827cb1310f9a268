import { CameraView, scanFromURLAsync } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { permissions } from '../permissions';
import { useEffectEvent } from '../useEffectEvent';
import { REARM_MS, type CodeScannerProps, type ReadPicture } from './types';

const ALL = ['qr', 'code128', 'datamatrix', 'ean13', 'pdf417'] as const;

export const readPicture: ReadPicture = async (uri) =>
  (await scanFromURLAsync(uri, ['qr'])).map(({ data }) => data);

/** The phone's camera, looking for codes. It fills its parent. */
export default function CodeScanner(props: CodeScannerProps) {
  const { kinds = ALL, zoom = 0, refused, onAnswer, onRead } = props;
  const [allowed, setAllowed] = useState<boolean>();
  const lastRead = useRef(-Infinity);
  const answer = useEffectEvent((yes: boolean) => onAnswer?.(yes));

  useEffect(() => {
    let here = true;
    void permissions.request('camera').then((state) => {
      if (!here) return;
      const yes = state === 'granted' || state === 'limited';
      setAllowed(yes);
      answer(yes);
    });
    return () => {
      here = false;
    };
  }, []);

  if (allowed === undefined) return null;
  if (!allowed) return refused;
  return (
    <>
      <CameraView
        ratio={props.tall ? undefined : '1:1'}
        zoom={zoom}
        facing={props.facing}
        enableTorch={props.torch}
        barcodeScannerSettings={{ barcodeTypes: [...kinds] }}
        style={StyleSheet.absoluteFill}
        onBarcodeScanned={
          onRead &&
          (({ data }) => {
            if (performance.now() - lastRead.current < REARM_MS) return;
            lastRead.current = performance.now();
            onRead({ data });
          })
        }
      />
      {props.mask}
    </>
  );
}
