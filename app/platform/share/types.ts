export interface ShareFacility {
  /** Opens the phone's share sheet. `app` names the target when the phone tells it. */
  text(content: {
    message: string;
    title?: string;
    /** Heads the list of apps where a phone shows a heading: the title unless given. */
    chooser?: string;
    /** Targets that an iPhone leaves out. */
    exclude?: string[];
  }): Promise<{ shared: boolean; app?: string }>;
}
