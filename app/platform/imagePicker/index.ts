import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerControllerQualityType,
  type ImagePickerResult,
} from 'expo-image-picker';
import type { ImagePicker, PickedImage, PickOptions } from './types';

/** The phone's pictures are many times larger than a screen: they leave the phone in the size that is asked for. */
async function shrink(
  result: ImagePickerResult,
  { maxSize, quality }: PickOptions,
): Promise<PickedImage | null> {
  const asset = result.canceled ? null : result.assets[0];
  if (!asset) return null;
  const { uri, width, height } = asset;
  if (asset.type === 'video' || asset.mimeType?.startsWith('video/')) {
    const { mimeType: type = 'video/mp4', fileName, fileSize: size, duration } = asset;
    // Phones count milliseconds, browsers seconds.
    const seconds = duration && !asset.file ? duration / 1000 : (duration ?? undefined);
    return { uri, width, height, type, size, duration: seconds, name: fileName ?? 'video.mp4' };
  }
  const ratio = Math.min(1, maxSize / Math.max(width, height));
  const size = { width: Math.round(width * ratio), height: Math.round(height * ratio) };
  const saved = await manipulateAsync(uri, [{ resize: size }], {
    compress: quality,
    format: SaveFormat.JPEG,
  });
  const name = (asset.fileName ?? 'photo').replace(/\.\w+$/, '');
  return {
    uri: saved.uri,
    type: 'image/jpeg',
    name: `${name}.jpg`,
    width: saved.width,
    height: saved.height,
  };
}

export const imagePicker: ImagePicker = {
  fromLibrary: async (options) =>
    shrink(
      await launchImageLibraryAsync({
        mediaTypes: options.films ? ['images', 'videos'] : 'images',
        videoQuality: UIImagePickerControllerQualityType.Low,
      }),
      options,
    ),
  fromCamera: async (options) => shrink(await launchCameraAsync({ mediaTypes: 'images' }), options),
};
