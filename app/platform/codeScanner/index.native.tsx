import { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { permissions } from '../permissions';
import { REARM_MS, type CodeScannerProps } from './types';

/** The phone's camera, looking for codes. It fills its parent. */
export default function CodeScanner({ zoom = 0, refused, onAnswer, onRead }: CodeScannerProps) {
  const [allowed, setAllowed] = useState<boolean>();
  const lastRead = useRef(0);
  const answer = useEffectEvent(onAnswer);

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
    <CameraView
      ratio="1:1"
      zoom={zoom}
      barcodeScannerSettings={{ barcodeTypes: ['qr', 'code128', 'datamatrix', 'ean13', 'pdf417'] }}
      style={StyleSheet.absoluteFill}
      onBarcodeScanned={({ data }) => {
        if (Date.now() - lastRead.current < REARM_MS) return;
        lastRead.current = Date.now();
        onRead({ data });
      }}
    />
  );
}
