import { render, waitFor } from '@testing-library/react';
import { Component as mockComponent, createRef, type ComponentType } from 'react';
import type { StillCameraHandle, StillCameraProps } from './types';

jest.mock('../permissions', () => ({ permissions: { request: async () => 'granted' } }));
jest.mock('expo-camera', () => ({
  CameraView: class extends mockComponent {
    takePictureAsync = async () => ({ uri: 'photo', width: 3000, height: 4000 });
    render = () => null;
  },
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  manipulateAsync: async (uri: string, [{ resize }]: [{ resize: { width: number; height: number } }]) => ({
    uri: `${uri} ${resize.width}x${resize.height}`,
  }),
}));
const { default: StillCamera } = jest.requireActual<{ default: ComponentType<StillCameraProps> }>(
  './index.native',
);

test('a phone hands papers over in a size that gets through on a weak line', async () => {
  const camera = createRef<StillCameraHandle>();
  render(<StillCamera ref={camera} facing="back" refused={null} onReady={() => {}} />);
  await waitFor(async () => expect(await camera.current!.take()).toBe('photo 1200x1600'));
});
