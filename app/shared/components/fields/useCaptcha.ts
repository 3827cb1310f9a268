import { useEffect, useRef, useState } from 'react';
import { settings } from '@/constants/settings';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { CommonApi } from '@/services/api/CommonApi';
import { isSuccess } from '@/services/http/isSuccess';
import { sha256Hex } from '@/utils/sha256Hex';

export interface CaptchaListener {
  /** Whether the typed text answers the picture in sight. */
  onCaptchaDone?: (ok: boolean) => void;
  /** The reply that brought no captcha, or the error. */
  onFailed?: (reason: unknown) => void;
}

interface Captcha {
  picture: string;
  /** Of the right answer. */
  digest: string;
}

const ask = async (): Promise<Captcha | { reason: unknown }> => {
  try {
    const reply = await CommonApi.getCaptcha();
    const { data, text } = (reply ?? {}) as { data?: unknown; text?: unknown };
    if (!isSuccess(reply) || typeof text !== 'string' || !text) return { reason: reply };
    return { picture: typeof data === 'string' ? data : '', digest: text };
  } catch (reason) {
    return { reason };
  }
};

/** A captcha from the server. It comes with a digest of its answer, so that the phone checks what is typed. */
export function useCaptcha({ onCaptchaDone, onFailed }: CaptchaListener) {
  const [captcha, setCaptcha] = useState<Captcha | null>(null);
  const [text, setText] = useState('');
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const round = useRef(0);

  const load = async () => {
    const mine = ++round.current;
    setState('loading');
    const answer = await ask();
    if (mine !== round.current) return;
    if ('reason' in answer) {
      setState('failed');
      return onFailed?.(answer.reason);
    }
    setState('ready');
    setCaptcha(answer);
    setText('');
    // What was right for the last picture isn't for this one.
    onCaptchaDone?.(false);
  };

  const start = useEffectEvent(load);
  useEffect(() => {
    const rounds = round;
    void start();
    return () => {
      rounds.current++;
    };
  }, []);

  return {
    picture: captcha?.picture,
    text,
    state,
    reload: () => void load(),
    type(next: string) {
      setText(next);
      const digest = sha256Hex((next + settings.captchaSuffix).toLowerCase());
      onCaptchaDone?.(Boolean(captcha) && digest === captcha?.digest);
    },
  };
}
