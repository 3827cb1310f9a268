import { useEffect, useImperativeHandle, useRef } from 'react';
import { askBackEnd } from '../askBackEnd';
import { chooseInBrowser } from '../chooseInBrowser';
import { useCameraStream } from '../useCameraStream';
import type { ChoosePicture, PictureOf, StillCameraProps } from './types';

export type { StillCameraHandle } from './types';

/** The computer's camera for single pictures. */
export default function StillCamera({ ref, facing, refused, onReady }: StillCameraProps) {
  const stream = useCameraStream(facing, 1600, onReady);
  const video = useRef<HTMLVideoElement>(null);

  useImperativeHandle(ref, () => ({
    take: () => {
      const shown = video.current;
      if (!shown?.videoWidth) return Promise.resolve(null);
      const canvas = Object.assign(document.createElement('canvas'), {
        width: shown.videoWidth,
        height: shown.videoHeight,
      });
      canvas.getContext('2d')?.drawImage(shown, 0, 0);
      return Promise.resolve(canvas.toDataURL('image/jpeg', 0.8));
    },
  }));

  useEffect(() => {
    if (!stream || !video.current) return;
    video.current.srcObject = stream;
    void video.current.play().catch(() => {});
  }, [stream]);

  if (stream === undefined) return null;
  if (!stream) return refused;
  return (
    <video
      ref={video}
      muted
      playsInline
      aria-label="Máy ảnh"
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}

const readFile = () =>
  new Promise<string | null>((answer) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
    input.oncancel = () => answer(null);
    input.onchange = () => {
      const [file] = input.files ?? [];
      if (!file) return answer(null);
      const reader = new FileReader();
      reader.onload = () => answer(reader.result as string);
      reader.onerror = () => answer(null);
      reader.readAsDataURL(file);
    };
    input.click();
  });

interface Lent {
  title: string;
  picture?: string;
}

/** Many computers have no camera, and nobody's card belongs into a test: the local back end lends some of nobody. */
export const choosePicture: ChoosePicture = async (of: PictureOf) => {
  const lent = await askBackEnd<Lent[]>(`identity-pictures/${of}`).catch(() => []);
  if (!lent.length) return readFile();
  const chosen = await chooseInBrowser(
    'Chọn ảnh',
    [...lent, { title: 'Ảnh trên máy này' }],
    ({ title }) => title,
  );
  return chosen && (chosen.picture ?? readFile());
};
