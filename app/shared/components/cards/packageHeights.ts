import type { PackageRecord } from '@/store/packages/PackageRecord';

/** The measures of a package's cards, from which their heights follow before anything is laid out. */
export const HEADER_CARD = {
  PKG_PICKER_HEADER_HEIGHT: 56,
  /** Data and price. */
  PKG_PICKER_HEIGHT_1: 36,
  /** Promotion. */
  PKG_PICKER_HEIGHT_2: 28,
  /** One further line, and the space below them all. */
  PKG_PICKER_HEIGHT_3: 24,
  PKG_PICKER_HEIGHT_4: 4,
  /** Space below the panel. */
  PKG_PICKER_HEIGHT_5: 4,
  /** Exchange for a star. */
  PKG_PICKER_HEIGHT_6: 40,
  /** Zorbit. */
  PKG_PICKER_HEIGHT_7: 32,
};
export const GRADIENT_CARD = {
  PKG_PICKER_HEADER_HEIGHT: 64,
  /** The line under the header. */
  PKG_PICKER_HEIGHT_1: 2,
  /** Data. */
  PKG_PICKER_HEIGHT_2: 40,
  /** One further line. */
  PKG_PICKER_HEIGHT_3: 22,
  /** The price's box. */
  PKG_PICKER_HEIGHT_4: 100,
  /** Promotion. */
  PKG_PICKER_HEIGHT_5: 28,
  /** A star's row and the Zorbit's, as on the other card: no gradient card has them yet. */
  PKG_PICKER_HEIGHT_6: 40,
  PKG_PICKER_HEIGHT_7: 32,
  /** Space above and below the body. */
  BODY_SPACE: 28,
};

export const linesOf = ({ promotionAddtional: lines }: PackageRecord) =>
  Array.isArray(lines) ? lines.length : 0;
export const hasStrip = ({ promotionText, promotionIcons }: PackageRecord) =>
  Boolean(promotionText || promotionIcons);

export function getDoveNewPackagePickerHeight(offer: PackageRecord): number {
  const H = HEADER_CARD;
  const lines = linesOf(offer);
  return (
    H.PKG_PICKER_HEADER_HEIGHT +
    H.PKG_PICKER_HEIGHT_1 +
    H.PKG_PICKER_HEIGHT_5 +
    (hasStrip(offer) ? H.PKG_PICKER_HEIGHT_2 : 0) +
    (lines ? lines * H.PKG_PICKER_HEIGHT_3 + H.PKG_PICKER_HEIGHT_4 : 0) +
    (offer.qozStarConfig ? H.PKG_PICKER_HEIGHT_6 : 0) +
    (Number(offer.point) > 0 ? H.PKG_PICKER_HEIGHT_7 : 0)
  );
}

export function getDoveGradientPickerHeight(offer: PackageRecord): number {
  const H = GRADIENT_CARD;
  const left =
    H.BODY_SPACE + (offer.data ? H.PKG_PICKER_HEIGHT_2 : 0) + linesOf(offer) * H.PKG_PICKER_HEIGHT_3;
  return (
    H.PKG_PICKER_HEADER_HEIGHT +
    H.PKG_PICKER_HEIGHT_1 +
    Math.max(H.BODY_SPACE + H.PKG_PICKER_HEIGHT_4, left) +
    (hasStrip(offer) ? H.PKG_PICKER_HEIGHT_5 : 0)
  );
}
