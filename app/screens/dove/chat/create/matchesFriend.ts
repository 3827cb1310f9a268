import { isValidNumber } from '@/utils/isValidNumber';
import { bareNumber } from '@/utils/samePhone';
import { folded } from '../search/findFriends';

/** Whether typed words find a friend by name, or by a number without its leading zeros. Nothing typed finds everybody. */
export function matchesFriend(text: string, name: string | undefined, phone: string | undefined) {
  if (!text || folded(name).includes(folded(text))) return true;
  const digits = bareNumber(text);
  return isValidNumber(digits) && Boolean(phone?.includes(String(Number(digits))));
}
