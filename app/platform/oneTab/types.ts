/** A browser's tabs share what is stored, so the app runs in one of them at a time. */
export interface OneTab {
  /**
   * The app may begin; what is stored stays shut until it is this tab's turn. False where the browser lets nobody store
   * anything, which the page then says.
   */
  begin(): boolean;
  /** The user goes on in another tab: `finish` does what this one still owes. */
  onLeave(finish: () => Promise<unknown>): void;
}
