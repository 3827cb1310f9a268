import { GlobalSettings } from '@/constants/GlobalSettings';

/** Empty for a guest. */
export const userNow = () => String(GlobalSettings.UserId ?? '');

/**
 * For what ends later than it begins: `const isHere = sameLogin()` says then whether its user is still here. A renewed
 * secret is the same login, and so is a guest who has stayed one.
 */
export function sameLogin() {
  const user = userNow();
  return () => userNow() === user;
}

/** What was asked for, or null when its user has left meanwhile. */
export async function whileHere<Reply>(asked: Promise<Reply>): Promise<Reply | null> {
  const isHere = sameLogin();
  const reply = await asked;
  return isHere() ? reply : null;
}
