import { useMemo } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useUserId } from '@/store/account/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import type { Chip } from './parts/Chips';
import type { ConversationInfo } from './useConversation';
import type { usePairPet } from './usePairPet';

/** States of the pair's pet. To have none is the same as "OFF". */
const ALIVE = ['NORMAL', 'TIRED'];
const RAISED = [...ALIVE, 'LOCK'];
const UNBORN = ['OFF', 'PENDING'];

/** What the two, or the group, can begin together now. */
export function useChips(
  { group, groupId, thread }: ConversationInfo,
  { pairPet, isKnown, openPet, visitPet, adoptPet }: ReturnType<typeof usePairPet>,
) {
  const me = useUserId();
  const { icons } = useAppTheme();
  const members = group?.users;
  const isPair = Boolean(thread);
  // A new message changes the conversation, and none of this.
  return useMemo(() => {
    const chips: Chip[] = [];
    const add = (icon: number, title: string, onPress: () => void) => chips.push({ icon, title, onPress });

    const { state = 'OFF', image } = pairPet ?? {};
    if (pairPet && image && RAISED.includes(state)) add(icons.icDovePet, 'Nuôi pet', () => visitPet(pairPet));
    else if (pairPet && ALIVE.includes(state))
      add(icons.icDovePet, 'Pet của 2 bạn đã sẵn sàng', () => openPet(pairPet));
    else if (isPair && isKnown && UNBORN.includes(state)) add(icons.icDovePet, 'Nhận nuôi pet', adoptPet);
    if (members?.some(({ basicProfile, role }) => sameId(basicProfile?.id, me) && role === 'ADMIN'))
      add(icons.icCalendar, 'Tạo lịch hẹn', () =>
        NavigatorUtil.navigate('DoveCreateEventScreen', {
          groupId,
          members: members.filter(({ basicProfile }) => !sameId(basicProfile?.id, me)),
        }),
      );
    return chips;
  }, [members, groupId, isPair, pairPet, isKnown, openPet, visitPet, adoptPet, me, icons]);
}
