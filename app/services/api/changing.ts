import { dropCachedReplies } from '@/services/http/dropCachedReplies';

/**
 * Sends an action that changes what is read under `address`: nothing read there before comes back afterwards.
 * Whatever the answer, for a lost one may have been a success.
 */
export async function changing<Reply>(address: string, reply: Promise<Reply>): Promise<Reply> {
  try {
    return await reply;
  } finally {
    dropCachedReplies(address);
  }
}
