import { useMemo, useState } from 'react';
import { DoveApi } from '@/services/api/DoveApi';
import ServerList from '@/shared/components/lists/ServerList';
import { useCurrentLanguage } from '@/store/app/selectors';
import { useS2SHistoryBg } from '@/store/dove/season';
import { byDay, type HistoryDay } from './byDay';
import FilterSheet, { type Chosen } from './parts/FilterSheet';
import HistoryDayCard from './parts/HistoryDayCard';
import ReferralPage, { listStyles } from './parts/ReferralPage';
import { timeRanges } from './timeRanges';
import { useHistory } from './useHistory';

const drawDay = (day: HistoryDay) => <HistoryDayCard {...day} />;
const EVERYTHING: Chosen = { range: 0 };

/** What friends have brought so far, day by day. */
export default function DoveS2SHistoryScreen() {
  const language = useCurrentLanguage();
  const [ranges] = useState(timeRanges);
  const [open, setOpen] = useState(false);
  const [chosen, setChosen] = useState(EVERYTHING);
  const [applied, setApplied] = useState(EVERYTHING);
  const { from, to } = ranges[applied.range];
  const list = useHistory(DoveApi.getS2SHistories, {
    ...(applied.type && { type: applied.type }),
    ...(from && { from, to }),
  });
  const days = useMemo(() => byDay(list.rows, language), [list.rows, language]);

  return (
    <>
      <ReferralPage title="Phần thưởng đã nhận" picture={useS2SHistoryBg()} onFilter={() => setOpen(true)}>
        <ServerList
          onBlue
          list={{ ...list, rows: days, idOf: ({ day }) => day }}
          row={drawDay}
          rowHeight={170}
          gap={12}
          empty={null}
          contentStyle={listStyles.content}
        />
      </ReferralPage>
      <FilterSheet
        visible={open}
        ranges={ranges}
        chosen={chosen}
        onChange={setChosen}
        onClose={() => setOpen(false)}
        onApply={() => {
          setOpen(false);
          if (chosen.type === applied.type && chosen.range === applied.range) void list.refresh();
          else setApplied(chosen);
        }}
      />
    </>
  );
}
