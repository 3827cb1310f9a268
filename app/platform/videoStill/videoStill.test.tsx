import { render, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import type { VideoStillProps } from './types';

jest.mock('expo-image', () => ({ Image: ({ source }: { source: string | null }) => source }));
jest.mock('expo-video', () => ({
  createVideoPlayer(uri: string) {
    // As an iPhone does over what is no address.
    if (!uri) throw new Error('Cannot convert to URL');
    return { status: 'readyToPlay', generateThumbnailsAsync: async () => [`still of ${uri}`], release() {} };
  },
}));
const { default: VideoStill } = jest.requireActual<{ default: ComponentType<VideoStillProps> }>(
  './index.native',
);

test('a film whose sender names no address keeps no other one from being seen', async () => {
  const { container } = render(['', 'https://a.vn/1.mp4'].map((uri) => <VideoStill key={uri} uri={uri} />));
  await waitFor(() => expect(container.textContent).toBe('still of https://a.vn/1.mp4'));
});
