import { SubscriberApi } from '@/services/api/SubscriberApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import { shuffled } from '@/utils/shuffled';

export interface NumberFilters {
  query?: string;
  zodiac?: string | null;
  listHobbies?: string[];
  nickname?: string | null;
}

export interface NumberSearch extends NumberFilters {
  birthyear?: string | number | null;
  /** Counts from 1. */
  page: number;
}

const FOR_SALE = 1;

/** Numbers for sale, each page in an order of its own: not everybody is offered the same one first. */
async function findNumbers(filters: NumberFilters, page?: number, size?: number) {
  const { query, zodiac, listHobbies, nickname } = filters;
  const reply = await SubscriberApi.findSubscriber(
    query,
    zodiac,
    listHobbies,
    nickname,
    page,
    FOR_SALE,
    size,
  );
  const items: unknown = reply.data?.items;
  return Array.isArray(items) ? { ...reply, data: { ...reply.data!, items: shuffled(items) } } : reply;
}

export const thunkGetSubscriber = createAppAsyncThunk(
  'subscriber/get-subscriber',
  ({ page, ...filters }: NumberSearch) => findNumbers(filters, page),
);

/** Numbers to look at before anybody has searched. */
export const thunkGetFeatureSubscriber = createAppAsyncThunk(
  'subscriber/get-feature-subscriber',
  ({ page, sizeOfPage, ...filters }: NumberFilters & { page?: number; sizeOfPage?: number }) =>
    findNumbers(filters, page, sizeOfPage),
);
