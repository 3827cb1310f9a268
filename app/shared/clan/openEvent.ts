import { appBridge } from '@/services/appBridge';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { sameId } from '@/utils/sameId';

/** Hosts see their event with the ways to change it, everybody else answers the invitation. */
export function openEvent({ clanEventId, userId }: ClanEvent) {
  const { store, NavigatorUtil } = appBridge;
  const me = store?.getState().account.userInfo.userId;
  NavigatorUtil?.navigate(sameId(userId, me) ? 'DoveMyEventDetailScreen' : 'DoveAttendeeEventDetailScreen', {
    clanEventId,
  });
}
