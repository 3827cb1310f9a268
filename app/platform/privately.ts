import { settings } from '@/constants/settings';

/** The address over a line that nobody else reads: our headers say who the user is, also to a partner. */
export const privately = (address: string) =>
  settings.secure ? address.replace(/^http:/i, 'https:') : address;
