import { photoLibrary } from '@/platform/photoLibrary';
import { saveMedia } from './saveMedia';

jest.mock('@/platform/photoLibrary', () => ({
  photoLibrary: { mayAdd: jest.fn(), download: jest.fn(), add: jest.fn() },
}));
const library = jest.mocked(photoLibrary);

beforeEach(() => {
  jest.resetAllMocks();
  library.mayAdd.mockResolvedValue(true);
  library.download.mockResolvedValue('file:///cache/one');
  library.add.mockResolvedValue('kept');
});

it.each([
  ['photo', 'https://example.com/cat.png', 'file:///cache/one', /^image_\d+\.jpg$/],
  ['video', 'https://example.com/cat', 'file:///cache/one', /^image_\d+\.mp4$/],
  ['photo', 'file:///card.png', 'file:///card.png', /^image_/],
] as const)('saves a %s from %s', async (type, url, kept, name) => {
  await expect(saveMedia(url, type)).resolves.toBe('kept');
  expect(library.add).toHaveBeenCalledWith(kept, expect.stringMatching(name));
});

it('saves nothing without the permission, and says when a picture is gone', async () => {
  library.mayAdd.mockResolvedValueOnce(false);
  await expect(saveMedia('https://example.com/cat.png', 'photo')).resolves.toBeUndefined();
  library.download.mockRejectedValueOnce(new Error('404'));
  await expect(saveMedia('https://example.com/gone.png', 'photo')).rejects.toThrow('404');
  expect(library.add).not.toHaveBeenCalled();
});
