import { useEffect, useState } from 'react';
import { permissions } from './permissions';
import { useEffectEvent } from './useEffectEvent';

const openCamera = async (facing: 'front' | 'back' | undefined, width: number) => {
  if ((await permissions.request('camera')) !== 'granted') return null;
  const video = { facingMode: facing === 'front' ? 'user' : 'environment', width: { ideal: width } };
  return navigator.mediaDevices?.getUserMedia({ video }).catch(() => null) ?? null;
};

const stop = (stream: MediaStream | null) => stream?.getTracks().forEach((track) => track.stop());

/** The computer's camera for as long as its user is shown: undefined at first, null when there is none to be had. */
export function useCameraStream(
  facing: 'front' | 'back' | undefined,
  width: number,
  onAnswer: (isOpen: boolean) => void,
) {
  const [stream, setStream] = useState<MediaStream | null>();
  const answer = useEffectEvent(onAnswer);
  useEffect(() => {
    let here = true;
    let opened: MediaStream | null = null;
    void openCamera(facing, width).then((next) => {
      opened = next;
      if (!here) return stop(next);
      setStream(next);
      answer(Boolean(next));
    });
    return () => {
      here = false;
      stop(opened);
    };
  }, [facing, width]);
  return stream;
}
