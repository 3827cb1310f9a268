import { useEffect, useRef, useState, type CSSProperties } from 'react';
import { useCameraStream } from '../useCameraStream';
import { useEffectEvent } from '../useEffectEvent';
import { REARM_MS, type CodeScannerProps, type ReadPicture } from './types';

const LOOK_MS = 200;

const styles = {
  video: { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 12,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    gap: 8,
  },
  label: {
    font: '600 14px BeVietnamPro-SemiBold, system-ui',
    color: '#3043A0',
    background: '#ffffffee',
    borderRadius: 18,
    padding: '8px 14px',
    cursor: 'pointer',
  },
  // Out of sight, yet still reached by the keyboard.
  input: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  problem: {
    font: '12px BeVietnamPro-Regular, system-ui',
    color: '#fff',
    background: '#14187Ee6',
    borderRadius: 12,
    padding: '6px 10px',
  },
} satisfies Record<string, CSSProperties>;

const readFile = async (file: Blob, kinds: CodeScannerProps['kinds']) => {
  const { readCodes } = await import('./readCodes');
  return readCodes(await createImageBitmap(file), kinds);
};

export const readPicture: ReadPicture = async (uri) => readFile(await (await fetch(uri)).blob(), ['qr']);

/** The computer's camera, looking for codes. Many have none: a picture of the code does as well. */
export default function CodeScanner(props: CodeScannerProps) {
  const { kinds, facing, zoom = 0, refused, onAnswer, onRead } = props;
  const stream = useCameraStream(facing, 1280, (allowed) => onAnswer?.(allowed));
  const [problem, setProblem] = useState('');
  const video = useRef<HTMLVideoElement>(null);
  const report = useEffectEvent((data: string) => onRead?.({ data }));
  const read = useEffectEvent(async (screen: HTMLVideoElement) => {
    const { readCodes } = await import('./readCodes');
    return onRead && screen.readyState >= 2 ? (await readCodes(screen, kinds))[0] : undefined;
  });

  useEffect(() => {
    const screen = video.current;
    if (!stream || !screen) return;
    let timer: ReturnType<typeof setTimeout>;
    let here = true;
    screen.srcObject = stream;
    const look = async () => {
      const data = await read(screen).catch(() => undefined);
      if (!here) return;
      if (data) report(data);
      timer = setTimeout(() => void look(), data ? REARM_MS : LOOK_MS);
    };
    void screen.play().catch(() => {});
    void look();
    return () => {
      here = false;
      clearTimeout(timer);
    };
  }, [stream]);

  const readPicture = async (file: File | undefined) => {
    if (!file) return;
    setProblem('');
    const [data] = await readFile(file, kinds).catch(() => []);
    if (data) onRead?.({ data });
    else setProblem('Không đọc được mã trong ảnh này. Bạn chọn ảnh rõ hơn nhé!');
  };

  return (
    <>
      {stream ? (
        <video
          ref={video}
          muted
          playsInline
          style={{ ...styles.video, transform: `scale(${1 + zoom})` }}
          aria-label="Máy ảnh"
        />
      ) : (
        stream === null && refused
      )}
      {stream && props.mask}
      <div style={{ ...styles.foot, display: onRead ? 'flex' : 'none' }}>
        {problem && (
          <span role="alert" style={styles.problem}>
            {problem}
          </span>
        )}
        <label style={styles.label}>
          Chọn ảnh có mã
          <input
            type="file"
            accept="image/*"
            style={styles.input}
            onChange={({ currentTarget }) => {
              void readPicture(currentTarget.files?.[0]);
              currentTarget.value = '';
            }}
          />
        </label>
      </div>
    </>
  );
}
