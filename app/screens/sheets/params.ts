export type SheetParams = {
  HotLineActionSheet: undefined;
  /** `type`: the MIME type; a video's shows a player, any other a picture. */
  FullscreenImageViewer: { url?: string; type?: string | null } | undefined;
};
