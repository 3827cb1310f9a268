import type { RankedStudent } from '@/store/community/records';

/** The two rankings of students name their people differently. */
export const studentOf = ({ USER, USERS }: RankedStudent) => USER ?? USERS ?? {};

export const nameOf = (row: RankedStudent) => {
  const { nickname, fullname } = studentOf(row);
  return nickname || fullname || '';
};
