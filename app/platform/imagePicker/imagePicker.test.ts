/*
 * Checks which picked pictures stay as they are and which are drawn anew as JPEG. The picker, the
 * manipulator and the size are mocked; each row sets the picture's type, width and size in KB, and
 * the address 'chosen' or 'drawn' tells which way it went.
 */
import { imagePicker } from '.';

let mockAsset: { mimeType: string; width: number; height: number };
let mockBytes: number;
// Jest lifts these calls above the import; the `mock` prefix lets the factories name the
// variables, which are read only when a test runs.
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual<object>('expo-image-picker'),
  launchImageLibraryAsync: async () => ({ assets: [{ uri: 'chosen', fileName: 'cat.x', ...mockAsset }] }),
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  manipulateAsync: async (_uri: string, [{ resize }]: [{ resize: object }]) => ({ uri: 'drawn', ...resize }),
}));
jest.mock('../fileSize', () => ({ fileSize: async () => mockBytes }));

const KB = 1024;
const CHAT = { maxSize: 2048, quality: 0.5, light: 1024 * KB };
/**
 * Without `light` nothing is kept, however small.
 */
const AVATAR = { maxSize: 1024, quality: 0.5 };

test.each([
  ['a transparent picture in the chat', 'image/png', 500, 900, CHAT, 'chosen cat.png image/png'],
  ['a moving one', 'image/gif', 300, 900, CHAT, 'chosen cat.gif image/gif'],
  ['a heavy one', 'image/gif', 300, 1500, CHAT, 'drawn cat.jpg image/jpeg'],
  ['a large one', 'image/png', 3000, 900, CHAT, 'drawn cat.jpg image/jpeg'],
  ['a broken one', 'image/png', 0, 900, CHAT, 'drawn cat.jpg image/jpeg'],
  ['a photo', 'image/jpeg', 500, 900, CHAT, 'drawn cat.jpg image/jpeg'],
  ['an avatar', 'image/png', 500, 900, AVATAR, 'drawn cat.jpg image/jpeg'],
])('%s', async (_, mimeType, width, size, options, expected) => {
  mockAsset = { mimeType, width, height: 200 };
  mockBytes = size * KB;
  const { uri, name, type } = (await imagePicker.fromLibrary(options))!;
  expect(`${uri} ${name} ${type}`).toBe(expected);
});
