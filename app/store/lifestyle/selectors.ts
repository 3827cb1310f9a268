import { useAppSelector } from '@/store/hooks';

export const useFact = () => useAppSelector(({ lifestyle }) => lifestyle.fact);
/** The last love number. */
export const useDataBTY = () => useAppSelector(({ lifestyle }) => lifestyle.dataBTY);
/** The day on which the love number last earned points. */
export const useDateGetPointBTY = () => useAppSelector(({ lifestyle }) => lifestyle.dateGetPointBTY);
