import { useEffect, useState } from 'react';
import { giphyDialog } from '@/platform/giphy';
import type { GiphyMedia } from '@/platform/giphy/types';

/** Prepares the sticker dialog for this screen, which opens it itself, and gives the picture taken last. */
export function usePickGif(): GiphyMedia | undefined {
  const [media, setMedia] = useState<GiphyMedia>();

  useEffect(() => {
    giphyDialog.configure({
      contentTypes: ['recents', 'emoji', 'gif', 'sticker', 'text'],
      selected: 'emoji',
    });
    return giphyDialog.onMediaSelected((picked) => {
      setMedia(picked);
      giphyDialog.hide();
    });
  }, []);

  return media;
}
