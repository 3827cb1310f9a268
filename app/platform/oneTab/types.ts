/** A browser's tabs share what is stored, so the app runs in one of them at a time: where it was opened last. */
export interface OneTab {
  /**
   * The app may begin; what is stored stays shut until it is this tab's turn. False where the browser lets nobody store
   * anything, which the page then says.
   */
  begin(): boolean;
  /**
   * The app may have to go on in another tab. What the user is `doing` would end with that, so there they are asked first.
   * `finish` does what this tab still owes.
   */
  onLeave(doing: () => string | undefined, finish: () => Promise<unknown>): void;
}
