import dayjs from 'dayjs';
import { useMemo, useState } from 'react';
import { useToday } from '@/hooks/useToday';
import { lastTwoMonths, rangeOptions, type DateRange, type RangeOption } from './dateRange';

/** The range of a history, and what its sheet is about to make of it. */
export function useDateRange() {
  const today = useToday();
  // What nobody has chosen goes on to the new day.
  const opening = useMemo(() => lastTwoMonths(dayjs(today)), [today]);
  const [applied, setApplied] = useState<DateRange | null>(null);
  const [pending, setPending] = useState<DateRange | null>(null);
  const [chosen, setChosen] = useState<string | null>(null);
  const [isOpen, setOpen] = useState(false);
  const options = rangeOptions(dayjs(today));

  return {
    applied: applied ?? opening,
    options,
    pending: pending ?? opening,
    chosen,
    isOpen,
    open: () => setOpen(true),
    choose({ key, from, to }: RangeOption) {
      // The option that is chosen already leaves a day that was picked after it.
      if (key === chosen) return;
      setChosen(key);
      setPending({ from, to });
    },
    pick: (day: Partial<DateRange>) => setPending((before) => ({ ...(before ?? opening), ...day })),
    apply() {
      setOpen(false);
      setApplied(pending);
    },
    /** Back to the opening range for the next time; what is applied stays. */
    close() {
      setOpen(false);
      setChosen(null);
      setPending(null);
    },
  };
}
export type DateRangeChoice = ReturnType<typeof useDateRange>;
