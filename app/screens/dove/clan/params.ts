import type { GroupMember, Id } from '@/store/chat/records';

interface OneEvent {
  clanEventId?: Id;
}

export type ClanParams = {
  /** A group that meets: its members are invited from the start. */
  DoveCreateEventScreen: { groupId?: Id | null; members?: GroupMember[] } | undefined;
  DoveEditMyEventScreen: OneEvent;
  DoveMyEventDetailScreen: OneEvent;
  DoveMyEventAttendeesScreen: OneEvent;
  DoveAttendeeEventDetailScreen: OneEvent;
  DoveAttendeeEventAttendeesScreen: OneEvent;
};
