import type { InboxMessage } from './inbox';

export type EventValue = string | number | boolean | Date | null | undefined;
export type EventProperties = Record<string, unknown>;

/** The analytics service: events, the user's profile, and pushes that it sends itself. */
export interface Analytics {
  /** Makes the channel for its pushes and turns on what the app uses. */
  start(
    channel: { id: string; name: string; description: string },
    group: { id: string; name: string },
  ): void;
  /** Gets the service's own inbox ready for the user who is logged in now. */
  openInbox(): void;
  record(name: string, properties?: EventProperties): void;
  userLogin(profile: EventProperties): void;
  setProfile(properties: EventProperties): void;
  recordCharge(details: EventProperties, items: EventProperties[]): void;
  setMultiValues(key: string, values: string[]): void;
  addMultiValue(key: string, value: string): void;
  removeMultiValue(key: string, value: string): void;
  /** Shows a push that the service sent. */
  createNotification(payload: object): void;
  /** Messages in the service's own inbox that the user hasn't read. */
  inboxUnreadCount(): Promise<number>;
  inboxMessages(): Promise<InboxMessage[]>;
  markInboxRead(ids: string[]): void;
  /** The user has seen a message, or followed its link. */
  inboxViewed(id: string): void;
  inboxClicked(id: string): void;
  setPushToken(token: string): void;
}
