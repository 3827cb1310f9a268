import { CameraView } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { permissions } from '../permissions';
import { shrink } from '../shrink';
import { useEffectEvent } from '../useEffectEvent';
import type { ChoosePicture, StillCameraProps } from './types';

export type { StillCameraHandle } from './types';

/** A card must be taken now, by who holds it. */
export const choosePicture: ChoosePicture = null;

/** Papers can be read, and get through on a weak line. */
const SIZE = { maxSize: 1600, quality: 0.8 };

/** The phone's camera for single pictures. It fills its parent. */
export default function StillCamera({ ref, facing, light = false, refused, onReady }: StillCameraProps) {
  const [allowed, setAllowed] = useState<boolean>();
  const camera = useRef<CameraView>(null);
  const tell = useEffectEvent(onReady);

  useImperativeHandle(ref, () => ({
    async take() {
      try {
        const taken = await camera.current?.takePictureAsync({ quality: 0.7 });
        return taken ? (await shrink(taken, SIZE)).uri : null;
      } catch {
        return null;
      }
    },
  }));

  useEffect(() => {
    let here = true;
    void permissions.request('camera').then((state) => {
      if (!here) return;
      const may = state === 'granted' || state === 'limited';
      setAllowed(may);
      if (!may) tell(false);
    });
    return () => {
      here = false;
    };
  }, []);

  if (allowed === undefined) return null;
  if (!allowed) return refused;
  return (
    <CameraView
      ref={camera}
      facing={facing}
      enableTorch={light}
      style={StyleSheet.absoluteFill}
      onCameraReady={() => onReady(true)}
      onMountError={() => onReady(false)}
    />
  );
}
