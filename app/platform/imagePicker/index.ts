import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerControllerQualityType,
  type ImagePickerAsset,
  type ImagePickerResult,
} from 'expo-image-picker';
import { afterChooser } from '../afterChooser';
import { fileSize } from '../fileSize';
import type { ImagePicker, PickedImage, PickOptions } from './types';

/** The phone's pictures are many times larger than a screen: they leave the phone in the size that is asked for. */
async function shrink(asset: ImagePickerAsset, { maxSize, quality }: PickOptions): Promise<PickedImage> {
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
    size: await fileSize(saved.uri),
    name: `${name}.jpg`,
    width: saved.width,
    height: saved.height,
  };
}

const one = async ({ assets }: ImagePickerResult, options: PickOptions) =>
  assets?.[0] ? shrink(assets[0], options) : null;

export const imagePicker: ImagePicker = {
  fromLibrary: async (options) =>
    one(
      await afterChooser(
        launchImageLibraryAsync({
          mediaTypes: options.films ? ['images', 'videos'] : 'images',
          videoQuality: UIImagePickerControllerQualityType.Low,
        }),
      ),
      options,
    ),
  fromCamera: async (options) =>
    one(await afterChooser(launchCameraAsync({ mediaTypes: 'images' })), options),
  async severalFromLibrary(options, limit) {
    const { assets } = await afterChooser(
      launchImageLibraryAsync({
        mediaTypes: 'images',
        allowsMultipleSelection: true,
        selectionLimit: limit,
      }),
    );
    // Browsers know no limit.
    const chosen = (assets ?? []).slice(0, limit);
    const read: PickedImage[] = [];
    for (const asset of chosen) {
      const picture = await shrink(asset, options).catch(() => null);
      if (picture) read.push(picture);
    }
    if (chosen.length && !read.length) throw new Error('none of the pictures can be read');
    return read;
  },
};
