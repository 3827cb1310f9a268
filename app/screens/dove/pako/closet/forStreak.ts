const edge = (text: string | undefined, open: number) => (text ? Number(text) : open);

/**
 * What a pet's record holds for a streak: the first name "<prefix><from>_<to>" whose range has it. An end that is left
 * out is open.
 */
export function forStreak(assets: Record<string, string | undefined>, prefix: string, streak: number) {
  const name = Object.keys(assets).find((key) => {
    if (!key.startsWith(prefix)) return false;
    const range = key.slice(prefix.length);
    const at = range.indexOf('_');
    const [from, to] = at < 0 ? [range] : [range.slice(0, at), range.slice(at + 1)];
    return streak >= edge(from, -Infinity) && streak <= edge(to, Infinity);
  });
  return name === undefined ? undefined : assets[name];
}
