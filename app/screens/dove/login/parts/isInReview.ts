import { readSwitch } from '@/store/app/readConfig';

/** While a store reviews the app, the login screens speak English and offer no social accounts. */
export const isInReview = () => readSwitch('inReview');
export { useInReview } from '@/store/app/selectors';
