import { useRef, useState } from 'react';
import { ChatApi } from '@/services/api/ChatApi';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { isSuccess } from '@/services/http/isSuccess';
import { pickPhotos } from '@/services/pickPhoto';
import { generateId } from '@/utils/generateId';
import { getFullUrl } from '@/utils/getFullUrl';

export interface EventPhoto {
  id: string;
  /** Its place on this phone until it has been uploaded, then its address. */
  uri: string;
  type?: string;
  fileName?: string;
  /** Only what is done can be sent with the event. */
  state: 'waiting' | 'failed' | 'done';
}

export const MOST = 10;
const ID = 12;
const SIZE = { maxSize: 1024, quality: 0.5 };

async function upload({ uri, type = 'image/jpeg', fileName = 'photo.jpg' }: EventPhoto) {
  const reply = await ChatApi.chatUpload([{ uri, type, name: fileName }]).catch(() => null);
  const path = reply && isSuccess(reply) ? reply.media?.[0]?.path : undefined;
  return path ? getFullUrl(path, EndpointConfig.baseUrlChat) : null;
}

/** The photos of the place: chosen together, uploaded one after the other. */
export function usePhotos(urls: string[] = []) {
  const [photos, setPhotos] = useState<EventPhoto[]>(() =>
    urls.map((uri, index) => ({ id: `${index}${uri}`, uri, state: 'done' })),
  );
  const [photoBusy, setPhotoBusy] = useState(false);
  const running = useRef(false);

  const change = (id: string, to: Partial<EventPhoto>) =>
    setPhotos((all) => all.map((one) => (one.id === id ? { ...one, ...to } : one)));

  const run = async (work: () => Promise<void>) => {
    if (running.current) return;
    running.current = true;
    setPhotoBusy(true);
    try {
      await work();
    } finally {
      running.current = false;
      setPhotoBusy(false);
    }
  };
  const send = async (photo: EventPhoto) => {
    change(photo.id, { state: 'waiting' });
    const uri = await upload(photo);
    change(photo.id, uri ? { uri, state: 'done' } : { state: 'failed' });
  };

  return {
    photos,
    photoBusy,
    add: () =>
      run(async () => {
        const picked = (await pickPhotos(SIZE, MOST - photos.length)) ?? [];
        const added = picked.map(({ uri, type, name }): EventPhoto => ({
          id: generateId(ID),
          uri,
          type,
          fileName: name,
          state: 'waiting',
        }));
        setPhotos((all) => [...all, ...added]);
        for (const photo of added) await send(photo);
      }),
    again: (photo: EventPhoto) => run(() => send(photo)),
    remove: (id: string) => setPhotos((all) => all.filter((one) => one.id !== id)),
  };
}
