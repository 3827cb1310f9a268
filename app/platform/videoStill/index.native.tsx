import { Image } from 'expo-image';
import { createVideoPlayer, type VideoPlayer, type VideoThumbnail } from 'expo-video';
import { useEffect, useState } from 'react';
import { privately } from '../privately';
import type { VideoStillProps } from './types';

const WIDTH = 600;
const PATIENCE = 15_000;

const whenReady = (player: VideoPlayer) =>
  new Promise<void>((done, fail) => {
    if (player.status === 'readyToPlay') return done();
    const timer = setTimeout(() => fail(new Error('The film never came')), PATIENCE);
    player.addListener('statusChange', ({ status }) => {
      if (status !== 'readyToPlay' && status !== 'error') return;
      clearTimeout(timer);
      if (status === 'error') fail(new Error('Not a film'));
      else done();
    });
  });

async function draw(uri: string): Promise<VideoThumbnail | null> {
  let player: VideoPlayer | undefined;
  try {
    player = createVideoPlayer(privately(uri));
    await whenReady(player);
    const [still] = await player.generateThumbnailsAsync([0], { maxWidth: WIDTH });
    return still ?? null;
  } catch {
    return null;
  } finally {
    player?.release();
  }
}

const stills = new Map<string, Promise<VideoThumbnail | null>>();
/** One player at a time: a page of films would exhaust the phone's decoders. */
let turn: Promise<unknown> = Promise.resolve();

function stillOf(uri: string) {
  const known = stills.get(uri);
  if (known) return known;
  const still = turn.then(() => draw(uri));
  turn = still;
  stills.set(uri, still);
  // What failed for want of a connection is tried again when it is next shown.
  void still.then((found) => found ?? stills.delete(uri));
  return still;
}

export default function VideoStill({ uri, style }: VideoStillProps) {
  const [still, setStill] = useState<VideoThumbnail | null>(null);
  useEffect(() => {
    let isShown = true;
    void stillOf(uri).then((found) => isShown && setStill(found));
    return () => {
      isShown = false;
    };
  }, [uri]);
  return <Image source={still} contentFit="cover" style={[{ overflow: 'hidden' }, style] as never} />;
}
