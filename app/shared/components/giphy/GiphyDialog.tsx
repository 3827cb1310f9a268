import { useSyncExternalStore } from 'react';
import { giphyDialog } from '@/platform/giphy';
import GiphySheet from './GiphySheet';

/** The sticker dialog of the whole app, mounted while it is open. */
export default function GiphyDialog() {
  const { visible, contentTypes, selected } = useSyncExternalStore(giphyDialog.onChange, giphyDialog.state);
  return visible ? <GiphySheet contentTypes={contentTypes} selected={selected} /> : null;
}
