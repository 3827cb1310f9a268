/** The same app in other tabs of one browser. They share what is stored, and each holds a login of its own in memory. */
export interface OtherTabs {
  /** This user has left here. */
  tellLeft(userId: string): void;
  onLeft(listener: (userId: string) => void): void;
  /** Shows what is stored now, as after a new start. */
  beginAnew(): void;
}
