import { useState } from 'react';
import { CommonApi } from '@/services/api/CommonApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { tellUntold } from '@/services/http/tellFailure';

interface Drawing {
  /** A PNG as a data URL. */
  picture: string;
  /** Where this very drawing is stored. */
  url?: string;
}

const SIGNATURE = 4;
const upload = (picture: string, isQuiet: boolean) =>
  CommonApi.uploadFiles(undefined, SIGNATURE, [picture], isQuiet);

/** Only with an address is a picture stored. */
const addressOf = (reply: ApiResponse<string[]>) => {
  const address: unknown = isSuccess(reply) && Array.isArray(reply.data) ? reply.data[0] : undefined;
  return typeof address === 'string' && address ? address : undefined;
};

/** A signature and its stored copy, which follows it stroke by stroke. */
export function useDrawing() {
  const [drawing, setDrawing] = useState<Drawing | null>(null);
  const [sheet, setSheet] = useState(0);

  const keep = (picture: string, url: string | undefined) =>
    url && setDrawing((now) => (now?.picture === picture ? { picture, url } : now));

  return {
    drawing,
    /** Names the sheet of paper: the next one is empty. */
    sheet,
    async draw(picture: string) {
      setDrawing({ picture });
      keep(picture, addressOf(await upload(picture, true)));
    },
    clear() {
      setDrawing(null);
      setSheet((last) => last + 1);
    },
    /** Where the drawing in sight is stored; it goes once more if its copy hasn't arrived. */
    async store(): Promise<string | undefined> {
      if (!drawing || drawing.url) return drawing?.url;
      const reply = await upload(drawing.picture, false);
      const url = addressOf(reply);
      keep(drawing.picture, url);
      if (!url) tellUntold(reply, 'Chưa tải được chữ ký lên. Bạn thử lại nhé!');
      return url;
    },
  };
}
