import { remember } from './api';
import type { GiphyDialogConfig, GiphyMedia } from './types';

interface DialogState extends GiphyDialogConfig {
  visible: boolean;
}

let state: DialogState = { contentTypes: ['gif'], selected: 'gif', visible: false };
const viewers = new Set<() => void>();
const pickers = new Set<(media: GiphyMedia) => void>();

const change = (part: Partial<DialogState>) => {
  state = { ...state, ...part };
  for (const viewer of viewers) viewer();
};

/** The sticker service's dialog. There is one; whoever opens it also closes it. */
export const giphyDialog = {
  configure: (config: GiphyDialogConfig) => change(config),
  show: () => change({ visible: true }),
  hide: () => change({ visible: false }),
  /** Calls back with each picture that the user takes; gives the way to stop. */
  onMediaSelected(listener: (media: GiphyMedia) => void) {
    pickers.add(listener);
    return () => void pickers.delete(listener);
  },

  /** For the dialog itself. */
  state: () => state,
  onChange(viewer: () => void) {
    viewers.add(viewer);
    return () => void viewers.delete(viewer);
  },
  select(media: GiphyMedia) {
    void remember(media);
    for (const picker of pickers) picker(media);
  },
};
