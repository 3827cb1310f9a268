/** The same app in other tabs of one browser. They share what is stored, and each holds a login of its own in memory. */
export interface OtherTabs {
  /** This user is here now; an empty id: nobody. */
  tellUser(userId: string): void;
  onUser(listener: (userId: string) => void): void;
  /** Shows what is stored now, as after a new start. */
  beginAnew(): void;
  /** Only one tab does this at a time. Older browsers can't hold the others back. */
  inTurn<Result>(what: string, work: () => Promise<Result>): Promise<Result>;
  /** What this names is this tab's to do, whoever had it before. */
  take(what: string): void;
  /**
   * Whether it is this tab's to do. If that isn't known yet it is asked for, and `then` hears whether it is: it stays
   * with whichever tab has it first, until that closes.
   */
  isOurs(what: string, then: (isOurs: boolean) => void): boolean;
}
