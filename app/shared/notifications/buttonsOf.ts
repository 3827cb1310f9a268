import { isJSONStringified } from '@/utils/isJSONStringified';

export interface NotificationButton {
  title?: string;
  type?: string;
  deepLink?: string;
}

/** The buttons that a notification brings, in their order. */
export function buttonsOf(metadata: unknown): NotificationButton[] {
  if (!isJSONStringified(metadata)) return [];
  const { buttons } = JSON.parse(metadata) as {
    buttons?: ({ text?: string; title?: string; type?: string; deepLink?: string } | null)[];
  };
  if (!Array.isArray(buttons)) return [];
  return buttons.flatMap((one) =>
    one ? [{ title: one.text || one.title, type: one.type, deepLink: one.deepLink }] : [],
  );
}
