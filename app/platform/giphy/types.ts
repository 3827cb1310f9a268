export type GiphyContentType = 'recents' | 'emoji' | 'gif' | 'sticker' | 'text';

/** A moving picture of the sticker service. Messages carry its id only. */
export interface GiphyMedia {
  id: string;
  title: string;
  /** The picture at the width of a list's column. */
  url: string;
}

export interface GiphyDialogConfig {
  contentTypes: GiphyContentType[];
  /** The one that is open first. */
  selected: GiphyContentType;
}
