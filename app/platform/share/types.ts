export interface SharedText {
  message: string;
  title?: string;
  /** Heads the list of apps where a phone shows a heading: the title unless given. */
  chooser?: string;
  /** A link beside the words. Where phones share words alone, it ends the message. */
  url?: string;
  /** Targets that an iPhone leaves out, by their activity types. */
  exclude?: string[];
}

export interface ShareFacility {
  /** Opens the phone's share sheet. `app` names the target when the phone tells it. */
  text(content: SharedText): Promise<{ shared: boolean; app?: string }>;
}
