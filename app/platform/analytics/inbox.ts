export interface InboxContent {
  media?: { url?: string };
  icon?: { url?: string };
  title?: { text?: string };
  message?: { text?: string };
  action?: { links?: { text?: string; url?: { ios?: { text?: string } } }[] };
}

/** A message of the service's own inbox, as far as the app reads it. Phones name its id differently. */
export interface InboxMessage {
  id?: string;
  _id?: string;
  /** Seconds since 1970. */
  date?: number | string;
  isRead?: boolean;
  msg?: { content?: InboxContent[] };
}
