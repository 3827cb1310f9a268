import type { RankedStudent } from '@/store/community/records';
import { personName } from '@/utils/personName';

/** The two rankings of students name their people differently. */
export const studentOf = ({ USER, USERS }: RankedStudent) => USER ?? USERS ?? {};

export const nameOf = (row: RankedStudent) => {
  const { nickname, fullname } = studentOf(row);
  return personName(nickname, fullname) ?? '';
};
