import type { PetCatalogueEntry, PetStreakMilestone, SharedPet } from '@/store/dove/socialRecords';
import { dayOf } from '@/utils/days';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import { daysAfter } from '@/utils/vietnamTime';

type Id = string | number;

/** A catalogue pet as the pair's carousel shows it. */
export interface PetCard extends PetCatalogueEntry {
  unlock: boolean;
  currentPet: boolean;
  /** The name that the pair gave it. */
  myName: string;
  /** Days that unlock it; -1 when no milestone does. */
  streakDays: number;
}

/** How much of each milestone's part of the bar the streak has filled, 0 to 1. The milestone itself is its middle. */
export const fillsOf = (milestones: Pick<PetStreakMilestone, 'streak'>[], streak = 0) =>
  milestones.map(({ streak: days }, i) => {
    const before = milestones[i - 1]?.streak ?? 0;
    const after = milestones[i + 1]?.streak ?? days;
    if (streak === days) return 0.5;
    if (streak < days) {
      if (!before) return streak / days / 2;
      const half = (days - before) / 2;
      return Math.max(0, (streak - before - half) / half / 2);
    }
    const half = (after - days) / 2;
    return streak >= days + half ? 1 : 0.5 + (streak - days) / half / 2;
  });

/** The sign on a milestone, from its own part of the bar and the next one's. */
export function nodeOf(fills: number[], i: number) {
  if (fills[i] < 0.5) return 'ahead';
  const isPast = fills[i] >= 1 && (fills[i + 1] ?? fills[i]) >= 0.5;
  return isPast ? 'past' : 'reached';
}

/** What the friends can work towards; nothing while no milestone is known. */
export function challengeOf(milestones: Pick<PetStreakMilestone, 'streak' | 'name'>[], streak = 0) {
  if (!milestones.length) return null;
  const reached = streak ? milestones.filter((one) => one.streak <= streak).length : 0;
  const next = milestones[Math.min(reached, milestones.length - 1)];
  return `Cùng duy trì streak để chinh phục thử thách ${next.name} ${reached ? '' : 'đầu tiên'} nhé!`;
}

export function cardsOf(
  pet: SharedPet,
  catalogue: PetCatalogueEntry[],
  milestones: PetStreakMilestone[],
): PetCard[] {
  const unlocked = String(pet.pets ?? '')
    .split(',')
    .map((id) => id.trim())
    .filter(Boolean);
  return catalogue.map((entry) => {
    const { petId, name = '' } = entry;
    const isThis = (other?: Id) => sameId(other, petId);
    const unlock = unlocked.some(isThis);
    const currentPet = unlock && isThis(pet.petIdCurrent);
    const named = (pet.petUnlocks ?? []).find((one) => isThis(one.petId));
    const given = named ? named.name || name : '';
    return {
      ...entry,
      unlock,
      currentPet,
      myName: !unlock ? '' : currentPet ? (pet.name ?? '') : given,
      streakDays: milestones.find(({ PetInfo }) => isThis(PetInfo?.petId))?.streak ?? -1,
    };
  });
}

/** The pet of the pair is lost two days after the start of the day on which it got tired. */
export const lostAt = ({ lastTiredTime }: Pick<SharedPet, 'lastTiredTime'>) =>
  lastTiredTime ? (readDate(daysAfter(dayOf(lastTiredTime), 2))?.valueOf() ?? null) : null;

const two = (count: number) => String(count).padStart(2, '0');

/** Hours run past 24. */
export const clock = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60].map(two).join(':');

/** The other one of the two, and the number to top up. */
export const friendOf = (pet: SharedPet | undefined, me: Id | undefined) => {
  if (!pet) return {};
  return sameId(pet.userId1, me)
    ? { partnerId: pet.userId2, phone: pet.User2?.phone }
    : { partnerId: pet.userId1, phone: pet.User1?.phone };
};
