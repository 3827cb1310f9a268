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

/** The first of these states that he is in. */
const stateOf = (pako: PakoLook | null | undefined, order: string[], idle: IdleState) =>
  order.find((one) => one === pako?.SLEEP_STATUS || one === pako?.FEED_STATUS) ?? `IDLE_${idle}`;

/** Skeletons rank sleep before food. */
export const skeletonAnimation = (pako: PakoLook | null | undefined, idle: IdleState) =>
  stateOf(pako, ['SLEEPY', 'SLEEPING', 'EATING', 'HUNGRY'], idle);

/** Vector animations rank eating first; a state that the costume lacks falls back to the level's sticker. */
export function vectorUrl(
  pako: PakoLook | null | undefined,
  costume: Costume | null | undefined,
  idle: IdleState,
) {
  const state = stateOf(pako, ['EATING', 'SLEEPY', 'SLEEPING', 'HUNGRY'], idle);
  const images = costume?.image ?? [];
  const prefix = [codeOf(pako), ANY_LEVEL].find((code) => images.some(({ name }) => isOf(code, name)));
  const worn = prefix && images.find(({ name }) => name.startsWith(`${prefix}_${state}`));
  return worn ? worn.url : pako?.Level?.pakoSticker?.find(({ name }) => name === state)?.url;
}
