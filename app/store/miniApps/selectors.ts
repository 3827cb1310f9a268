import { useAppSelector } from '@/store/hooks';

export const useMiniApps = () => useAppSelector(({ miniApps }) => miniApps.miniApps);
export const useCategories = () => useAppSelector(({ miniApps }) => miniApps.categories);
/** The apps that the user has opened, the latest first. */
export const useRecentSearch = () => useAppSelector(({ miniApps }) => miniApps.recentSearch);
