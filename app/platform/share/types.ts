export interface ShareFacility {
  /** Opens the phone's share sheet. `app` names the target when the phone tells it. */
  text(content: { message: string; title?: string }): Promise<{ shared: boolean; app?: string }>;
}
