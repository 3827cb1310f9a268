import { CameraView } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { permissions } from '../permissions';
import { useEffectEvent } from '../useEffectEvent';
import type { ChoosePicture, StillCameraProps } from './types';

export type { StillCameraHandle } from './types';

/** A card must be taken now, by who holds it. */
export const choosePicture: ChoosePicture = null;

/** The phone's camera for single pictures. It fills its parent. */
export default function StillCamera({ ref, facing, light = false, refused, onReady }: StillCameraProps) {
  const [allowed, setAllowed] = useState<boolean>();
  const camera = useRef<CameraView>(null);
  const tell = useEffectEvent(onReady);

  useImperativeHandle(ref, () => ({
    take: async () =>
      (await camera.current?.takePictureAsync({ quality: 0.7 }).catch(() => null))?.uri ?? null,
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
