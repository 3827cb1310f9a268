import { settings } from '@/constants/settings';
import { sendHttp } from '../network/sendHttp';
import type { Updates } from './types';

const RUNNING = 'update-id';
const DOWNLOADED = 'update-downloaded';

const newest = async () => {
  const url = `http://${settings.apiHost.replace(/^[^.]*/, 'phone')}/update`;
  return (await sendHttp({ method: 'get', url })).data as { id: string | null };
};

if (typeof sessionStorage !== 'undefined') {
  const id = sessionStorage.getItem(DOWNLOADED);
  if (id) sessionStorage.setItem(RUNNING, id);
}

/** The local back end names an update; loading the page again plays the restart. */
export const updates: Updates = {
  async isAvailable() {
    const { id } = await newest();
    return Boolean(id) && id !== sessionStorage.getItem(RUNNING);
  },
  runningId: () => sessionStorage.getItem(RUNNING) ?? '',
  download: async () => sessionStorage.setItem(DOWNLOADED, String((await newest()).id)),
  restart: () => location.reload(),
};
