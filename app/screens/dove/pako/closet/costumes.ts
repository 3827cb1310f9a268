import { DoveUtils } from '@/services/api/DoveApi';
import type { ClosetItem } from '@/store/dove/DoveSlice';

export interface Section {
  key: string;
  name?: string;
  /** The picture that heads it. */
  header?: string;
  costumes: ClosetItem[];
}

/** The costumes by category, both in the server's order. */
export function sectionsOf(items: ClosetItem[]): Section[] {
  const sections = new Map<string, Section>();
  for (const item of items) {
    if (item.itemType !== 'COSTUME') continue;
    const key = String(item.categoryId ?? '');
    const { name, assets } = item.ItemCategory ?? {};
    if (!sections.has(key)) sections.set(key, { key, name, header: assets?.headerIcon, costumes: [] });
    sections.get(key)!.costumes.push(item);
  }
  return [...sections.values()];
}

export const pictureOf = ({ image }: ClosetItem) =>
  (Array.isArray(image) ? image : []).find(({ name }) => name === 'LEVEL_0')?.url;

/** What a costume is cheaper than before, in whole percent; 0 without a sale. */
export function saleOf({ priceByCoin, beforeDiscountPriceByCoin: before = 0 }: ClosetItem) {
  const [now, then] = [Number(priceByCoin) || 0, Number(before) || 0];
  return then > now ? Math.floor(((then - now) * 100) / then) : 0;
}

const { compareLevelCode } = DoveUtils;

/** The mascot has to grow first. */
export const isAbove = ({ requireLevelCode }: ClosetItem, level?: string) =>
  Boolean(requireLevelCode) && compareLevelCode(requireLevelCode, level) > 0;

/** The mascot has grown out of it. */
export const isOutgrown = ({ maxLevelCode }: ClosetItem, level?: string) =>
  Boolean(maxLevelCode) && compareLevelCode(maxLevelCode, level) < 0;

export const levelNumber = (code = '') => code.replace('LEVEL_', '');

/** "LEVEL_3" as "Level 3". */
export const levelLabel = (code = '') => {
  const words = code.toLowerCase().replace('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
};

interface Wardrobe {
  owned: ReadonlySet<string>;
  worn: ReadonlySet<string>;
  level?: string;
}

/** What the user can do with the costume that the mascot tries on. */
export function actFor(item: ClosetItem | undefined, { owned, worn, level }: Wardrobe) {
  if (!item) return null;
  if (isOutgrown(item, level)) return 'outgrown';
  const id = String(item.itemId);
  if (!owned.has(id)) return isAbove(item, level) ? 'above' : 'buy';
  return worn.has(id) ? null : 'wear';
}
