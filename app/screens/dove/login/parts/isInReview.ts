import { useConfig } from '@/store/app/selectors';
import { readConfig } from '@/store/app/readConfig';

/** While a store reviews the app, the login screens speak English and offer no social accounts. */
export const isInReview = () => readConfig().inReview === 'true';
export const useInReview = () => useConfig().inReview === 'true';
