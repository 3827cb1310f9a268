import { useEffect, useMemo, useState } from 'react';
import { ChatApi } from '@/services/api/ChatApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { Person } from '@/shared/friends/FriendRow';
import { useMyPhoneNumber, useMyUserInfo, useUserId } from '@/store/account/selectors';
import type { ChatProfile } from '@/store/chat/records';
import { bareNumber, samePhone } from '@/utils/samePhone';
import { useAppSelector } from '@/store/hooks';
import { isValidPhone } from '@/utils/isValidPhone';
import { isValidUsername } from '@/utils/isValidUsername';
import { sameId } from '@/utils/sameId';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';

const PAUSE = 250;

/** People outside of the user's friends who have the typed number or user name. They belong to that text alone. */
export function useStrangers(text: string): Person[] {
  const friends = useAppSelector(({ chat }) => chat.friends);
  const id = useUserId();
  const phone = useMyPhoneNumber();
  const username = useMyUserInfo()?.username as string | undefined;
  const [found, setFound] = useState<{ of: string; users: ChatProfile[] }>({ of: '', users: [] });

  useEffect(() => {
    const number = bareNumber(text);
    const isNumber = isValidPhone(number);
    const isKnown = friends.some(({ basicProfile }) =>
      isNumber ? samePhone(basicProfile?.phone, text) : basicProfile?.username === text,
    );
    if (isKnown || (!isNumber && !isValidUsername(text))) return undefined;
    let isNewest = true;
    const search = async () => {
      const reply = await (isNumber
        ? ChatApi.searchFriends(trimPhoneNumber(number))
        : ChatApi.searchFriends(undefined, text));
      if (isNewest && isSuccess(reply) && Array.isArray(reply.users))
        setFound({ of: text, users: rowsOf<ChatProfile>(reply.users, 'id') });
    };
    const timer = setTimeout(() => void search(), PAUSE);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [text, friends, phone, username]);

  return useMemo(() => {
    if (!text || found.of !== text) return [];
    const me = { id: id ?? undefined, phone: phone ?? undefined, username };
    const known: (ChatProfile | undefined)[] = [me, ...friends.map(({ basicProfile }) => basicProfile)];
    const isSame = (one: ChatProfile, other: ChatProfile = {}) =>
      sameId(one.id, other.id) ||
      samePhone(one.phone, other.phone) ||
      Boolean(one.username && one.username === other.username);
    return found.users
      .filter((user) => !known.some((one) => isSame(user, one)))
      .map((user) => ({ ...user, isFriend: false, basicProfile: user }) as Person);
  }, [found, text, friends, id, phone, username]);
}
