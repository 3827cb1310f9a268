/*
 * Opens the library or camera and gives back pictures ready to send. Each chosen asset goes
 * through read: a film passes untouched, a small enough PNG or GIF keeps its file, and all else is
 * shrunk to a JPEG. Closing the chooser without a choice gives null, or an empty list where
 * several may be picked.
 */
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  VideoExportPreset,
  type ImagePickerAsset,
  type ImagePickerResult,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { afterChooser } from '../afterChooser';
import { fileSize } from '../fileSize';
import { shrink } from '../shrink';
import type { ImagePicker, PickedImage, PickOptions } from './types';

/** A JPEG is neither transparent nor does it move. */
const KEPT = new Map([
  ['image/png', 'png'],
  ['image/gif', 'gif'],
]);

async function read(asset: ImagePickerAsset, options: PickOptions): Promise<PickedImage> {
  const { uri, width, height } = asset;
  if (asset.type === 'video' || asset.mimeType?.startsWith('video/')) {
    // 12500 from a phone becomes 12.5; a browser's asset carries `file`, and its 12.5 stays.
    const { mimeType: type = 'video/mp4', fileName, fileSize: size, duration } = asset;
    // Phones count milliseconds, browsers seconds.
    const seconds = duration && !asset.file ? duration / 1000 : (duration ?? undefined);
    return { uri, width, height, type, size, duration: seconds, name: fileName ?? 'video.mp4' };
  }
  // Only the last ending goes, as the saved type decides the new one: 'a.b.png' becomes 'a.b'.
  const name = (asset.fileName ?? 'photo').replace(/\.\w+$/, '');
  const type = asset.mimeType ?? '';
  const ending = KEPT.get(type);
  // One that can't be read has no width, and fails when it is drawn.
  if (options.light && ending && width && Math.max(width, height) <= options.maxSize) {
    const size = await fileSize(uri);
    // An unknown size counts as too heavy, so the picture is drawn anew.
    if (size && size <= options.light) return { uri, type, size, name: `${name}.${ending}`, width, height };
  }
  // It rejects for a picture that can't be drawn, and read passes that on.
  const saved = await shrink(asset, options);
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
  assets?.[0] ? read(assets[0], options) : null;

export const imagePicker: ImagePicker = {
  tellsEnd: Platform.OS !== 'web',
  fromLibrary: async (options) =>
    one(
      await afterChooser(
        launchImageLibraryAsync({
          mediaTypes: options.films ? ['images', 'videos'] : 'images',
          // An iPhone then fetches a film that lies in the cloud, too, and gives what every phone plays.
          videoExportPreset: VideoExportPreset.MediumQuality,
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
    const pictures: PickedImage[] = [];
    // One after another, so the order of choice stays and only one picture is worked on at a time.
    for (const asset of chosen) {
      const picture = await read(asset, options).catch(() => null);
      if (picture) pictures.push(picture);
    }
    // Some unreadable pictures are left out quietly; only when all fail does the caller hear of
    // it. An empty choice is no error.
    if (chosen.length && !pictures.length) throw new Error('none of the pictures can be read');
    return pictures;
  },
};
