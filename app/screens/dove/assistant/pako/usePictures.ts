import { useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { ChatApi } from '@/services/api/ChatApi';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { isSuccess } from '@/services/http/isSuccess';
import { tellFailure } from '@/services/http/tellFailure';
import { pickOnce, pickPhoto } from '@/services/pickPhoto';
import { getFullUrl } from '@/utils/getFullUrl';

const PHOTO = { maxSize: 1024, quality: 0.3 };
const PICKING = 'photo for Pako';

/** The pictures and films that wait to be sent, each uploaded when it is chosen. */
export function usePictures() {
  const [pictures, setPictures] = useState<string[]>([]);
  const [isUploading, setUploading] = useState(false);

  const add = async (from: 'camera' | 'photos') => {
    const picked = await pickOnce(PICKING, () => pickPhoto(from, { ...PHOTO, films: from === 'photos' }));
    if (!picked) return;
    setUploading(true);
    const reply = await ChatApi.chatUpload([picked]);
    setUploading(false);
    const path = isSuccess(reply) && Array.isArray(reply.media) ? reply.media[0]?.path : undefined;
    if (path) setPictures((all) => [...all, getFullUrl(path, EndpointConfig.baseUrlChat)]);
    else tellFailure(reply);
  };

  return {
    pictures,
    isPicking: useBusy(PICKING),
    isUploading,
    add,
    remove: (picture: string) => setPictures((all) => all.filter((one) => one !== picture)),
    clear: () => setPictures([]),
  };
}
