import type { ChatProfile } from '@/store/chat/records';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';

/** How people are reached: by their number, else by the name that they have chosen. */
export const addressOf = ({ phone, username }: ChatProfile = {}) =>
  phone ? formatPhoneNumber(padStartPhoneNumber(phone)) : (username ?? '');
