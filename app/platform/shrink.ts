import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';

interface Picture {
  uri: string;
  width: number;
  height: number;
}

/** A phone's pictures are many times larger than a screen: they leave it as a JPEG of the size that is asked for. */
export function shrink(
  { uri, width, height }: Picture,
  { maxSize, quality }: { maxSize: number; quality: number },
) {
  const ratio = Math.min(1, maxSize / Math.max(width, height));
  const size = { width: Math.round(width * ratio), height: Math.round(height * ratio) };
  return manipulateAsync(uri, [{ resize: size }], { compress: quality, format: SaveFormat.JPEG });
}
