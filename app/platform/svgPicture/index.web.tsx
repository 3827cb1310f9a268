import type { SvgPictureProps } from './types';

/** Browsers run no script in an image and load nothing for it. */
export default function SvgPicture({ markup, label = '', onError }: SvgPictureProps) {
  return (
    <img
      src={`data:image/svg+xml;charset=utf-8,${encodeURIComponent(markup)}`}
      alt={label}
      draggable={false}
      style={{ width: '100%', height: '100%', objectFit: 'contain' }}
      onError={() => onError?.()}
    />
  );
}
