/** How a package's card looks. The server sends it as a record or as its JSON text. */
export interface PackageAssets {
  colors?: string[];
  /** Places of the colours, from 0 to 1. */
  locations?: number[];
  start?: { x: number; y: number };
  end?: { x: number; y: number };
  art?: string;
  textColor?: string;
  btnBg?: string;
}

/** What cards read of a package. The server leaves out or nulls whatever a package doesn't have. */
export interface PackageRecord {
  title?: string | null;
  code?: string | null;
  /** In đồng. */
  price?: number | string | null;
  /** Zorbit that come with it. */
  point?: number | string | null;
  /** The data allowance, such as "5GB/Ngày". */
  data?: string | null;
  /** How long it holds, such as "30 ngày". */
  efficiency_text?: string | null;
  backgroundColor?: string | null;
  /** "#" and six digits. */
  contentColor?: string | null;
  /** Address of its picture. */
  backgroundWeb?: string | null;
  assets?: PackageAssets | string | null;
  promotionText?: string | null;
  /** Addresses of pictures, with commas between them. */
  promotionIcons?: string | null;
  promotionContent?: string | null;
  /** Further lines; a value may be the address of a picture. */
  promotionAddtional?: ({ key?: string; value?: string | number; text?: string } | null)[] | null;
  /** What a registration earns in the school contest: points, and turns at the wheel. */
  communityReward?: { point?: number | string; spin?: number | string } | null;
  /** Only its presence counts. */
  qozStarConfig?: unknown;
}
