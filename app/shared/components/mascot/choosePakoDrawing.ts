/** What the mascot view reads of a mascot, a level and a costume. */
export interface Sticker {
  name: string;
  url: string;
}
export interface SkeletonFiles {
  atlasUrl?: string;
  jsonUrl?: string;
}
export interface Costume {
  image?: Sticker[] | null;
  spine2d?: (SkeletonFiles & { name: string })[] | null;
}
export interface PakoLook {
  SLEEP_STATUS?: string;
  FEED_STATUS?: string;
  levelCode?: string;
  Level?: { levelCode?: string; pakoSticker?: Sticker[] | null; pakoSpine2d?: SkeletonFiles | null } | null;
  costume?: Costume | null;
}
export type IdleState = 'DECISION_MAKING' | 'WAVING';

/** Entries under this name serve every level. */
const ANY_LEVEL = 'undefined';

/** The level's own entries, not those of a longer level code: "LEVEL_1" isn't "LEVEL_10". */
const isOf = (code: string, name: string) => name.startsWith(code) && !/^\d/.test(name.slice(code.length));

const codeOf = (pako: PakoLook | null | undefined) => pako?.levelCode || ANY_LEVEL;

/** The skeleton to play, or null when the mascot is drawn as a vector animation. */
export function chooseSkeleton(pako: PakoLook | null | undefined, costume: Costume | null | undefined) {
  if (!costume) return pako?.Level?.pakoSpine2d ?? null;
  const of = (code: string) => costume.spine2d?.find(({ name }) => isOf(code, name));
  return of(codeOf(pako)) ?? of(ANY_LEVEL) ?? null;
}

/** Skeletons rank sleep before food. */
export function skeletonAnimation(pako: PakoLook | null | undefined, idle: IdleState) {
  const { SLEEP_STATUS, FEED_STATUS } = pako ?? {};
  if (SLEEP_STATUS === 'SLEEPY' || SLEEP_STATUS === 'SLEEPING') return SLEEP_STATUS;
  if (FEED_STATUS === 'EATING' || FEED_STATUS === 'HUNGRY') return FEED_STATUS;
  return `IDLE_${idle}`;
}

/** Vector animations rank eating first; a state that the costume lacks falls back to the level's sticker. */
export function vectorUrl(
  pako: PakoLook | null | undefined,
  costume: Costume | null | undefined,
  idle: IdleState,
) {
  const { SLEEP_STATUS, FEED_STATUS } = pako ?? {};
  const asleep = SLEEP_STATUS === 'SLEEPING' || SLEEP_STATUS === 'SLEEPY' ? SLEEP_STATUS : null;
  const state =
    FEED_STATUS === 'EATING' ? 'EATING' : (asleep ?? (FEED_STATUS === 'HUNGRY' ? 'HUNGRY' : `IDLE_${idle}`));

  const images = costume?.image ?? [];
  const prefix = [codeOf(pako), ANY_LEVEL].find((code) => images.some(({ name }) => isOf(code, name)));
  const worn = prefix && images.find(({ name }) => name.startsWith(`${prefix}_${state}`));
  return worn ? worn.url : pako?.Level?.pakoSticker?.find(({ name }) => name === state)?.url;
}
