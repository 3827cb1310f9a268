import { useState } from 'react';
import { useList } from '@/hooks/useList';
import type { RankPage, RankRow } from '@/services/api/DoveApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { isValidNumber } from '@/utils/isValidNumber';

const SIZE = 20;

/** A row with its place, counted from 0. */
export interface Placed extends RankRow {
  place: number;
}

interface Own {
  position?: number;
  displayCoin?: number;
  start?: string;
  end?: string;
  race?: RankPage['rankRace'];
}

const numberOf = (value: unknown) => (isValidNumber(value) ? Number(value) : undefined);

/**
 * A ranking, 20 places at a time, with the user's own. `question` names it: what was said of another ranking is never
 * shown for this one.
 */
export function useRanking(
  question: string,
  ask: (page: number, limit: number) => Promise<ApiResponse<RankPage>>,
) {
  const [said, setSaid] = useState<{ of: string; own: Own }>({ of: question, own: {} });
  const list = useList<Placed>(
    async (page = 0) => {
      if (!question) return { rows: [] };
      const reply = await ask(page, SIZE);
      if (!isSuccess(reply)) return null;
      const { count, position, displayCoin, startInterval, endInterval, rankRace } = reply.data ?? {};
      const rows = rowsOf<RankRow>(reply.data?.rows, 'userId');
      setSaid((last) => {
        const before = last.of === question ? last.own : {};
        return {
          of: question,
          own: {
            position: numberOf(position),
            displayCoin: numberOf(displayCoin) ?? before.displayCoin,
            start: startInterval || before.start,
            end: endInterval || before.end,
            race: rankRace ?? before.race,
          },
        };
      });
      return {
        rows: rows.map((row, i) => ({ ...row, place: page * SIZE + i })),
        next: rows.length && (page + 1) * SIZE < Number(count) ? page + 1 : undefined,
      };
    },
    { question, idOf: ({ userId }) => userId },
  );
  return { list, own: said.of === question ? said.own : {} };
}
