import { render } from '@testing-library/react';
import type { ComponentType } from 'react';
import type { CachedImageProps } from './types';

const mockShown = jest.fn();
jest.mock('expo-image', () => ({ Image: ({ source }: CachedImageProps) => mockShown(source) ?? null }));
const { default: CachedImage } = jest.requireActual<{ default: ComponentType<CachedImageProps> }>(
  './index.native',
);

test.each([
  ['https://a.vn/1.png', { uri: 'https://a.vn/1.png' }],
  ['file:///photos/1.jpg', { uri: 'file:///photos/1.jpg' }],
  ['content://photos/1', { uri: 'content://photos/1' }],
  ['ph://photos/1', { uri: 'ph://photos/1' }],
  ['data:image/png;base64,iVBO', { uri: 'data:image/png;base64,iVBO' }],
  [7, 7],
  // A friend's program may name these as a photo, and an iPhone would end the app.
  [{ uri: 'thumbhash:/' }, { uri: 'none:/' }],
  ['blurhash:', { uri: 'none:' }],
])('a phone shows %j', (source, shown) => {
  render(<CachedImage source={source} />);
  expect(mockShown).toHaveBeenLastCalledWith(shown);
});
