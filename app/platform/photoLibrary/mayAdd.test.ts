import type { PhotoLibrary } from './types';

/** What the user has refused: to have photos added, or all else. */
let mockRefused: 'adding' | 'reading';
jest.mock('../device', () => ({ device: { os: 'ios' } }));
jest.mock('expo-file-system', () => ({}));
jest.mock('expo-media-library', () => ({
  requestPermissionsAsync: async (addOnly: boolean) => ({
    granted: mockRefused !== (addOnly ? 'adding' : 'reading'),
  }),
}));
const { photoLibrary } = jest.requireActual<{ photoLibrary: PhotoLibrary }>('./index.native');

test.each([
  ['adding', false],
  ['reading', true],
] as const)('an iPhone whose user refuses %s', async (refused, may) => {
  mockRefused = refused;
  await expect(photoLibrary.mayAdd()).resolves.toBe(may);
});
