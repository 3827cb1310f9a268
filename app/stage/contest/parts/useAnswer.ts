import { useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';

/**
 * What a call says to one question, asked again each time somebody looks. A failed call changes nothing, and nothing is
 * ever the answer to another question.
 */
export function useAnswer<Data>(isFocused: boolean, question: string, ask: () => Promise<ApiResponse<Data>>) {
  const [told, setTold] = useState<{ question: string; data: Data }>();
  const send = useEffectEvent(ask);
  useEffect(() => {
    if (!isFocused) return undefined;
    let here = true;
    void send().then((reply) => {
      const { data } = reply;
      if (here && isSuccess(reply) && data !== undefined && data !== null) setTold({ question, data });
    });
    return () => {
      here = false;
    };
  }, [isFocused, question]);
  return told?.question === question ? told.data : undefined;
}
