interface Pictured {
  image?: string | null;
  images?: Record<string, string> | null;
}

/** The address of a gift's picture: its own, else that of its sizes whose name sorts last as text. */
export function giftPicture(gift: Pictured | null | undefined): string | undefined {
  if (gift?.image) return gift.image;
  const [last] = Object.entries(gift?.images ?? {}).sort(([a], [b]) => b.localeCompare(a));
  return last?.[1] || undefined;
}
