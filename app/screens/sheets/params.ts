export type SheetParams = {
  HotLineActionSheet: undefined;
  /**
   * `type`: the MIME type; a video's shows a player, any other a picture. `until`: it closes by itself at that moment of
   * the servers' time.
   */
  FullscreenImageViewer: { url?: string; type?: string | null; until?: number | null } | undefined;
};
