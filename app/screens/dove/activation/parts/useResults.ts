import { useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiError } from '@/services/http/ApiResponse';
import { errorOf } from '@/services/identity/checkFailure';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import type { EkycOcrInfo } from '@/store/activation/ActivationSubscriberSlice';
import { UNFINISHED } from '@/store/activation/pictureCheck';

const PATIENCE = 60_000;

interface Ends {
  onDone: () => void;
  onFailed: (error: ApiError) => void;
}

/** Waits for what the servers say of the card and the face, however they come, and not for ever. */
export function useResults({ cmt, ekyc }: EkycOcrInfo, { onDone, onFailed }: Ends) {
  const [waiting, setWaiting] = useState(false);

  const end = useEffectEvent((error?: ApiError) => {
    setWaiting(false);
    if (error) onFailed(error);
    else onDone();
  });

  useEffect(() => {
    if (!waiting) return;
    GlobalIndicator.show(' ', 'circle');
    const timer = setTimeout(
      () => end({ code: UNFINISHED, message: 'Chưa có kết quả kiểm tra giấy tờ. Bạn thử lại nhé!' }),
      PATIENCE,
    );
    return () => {
      clearTimeout(timer);
      GlobalIndicator.hide();
    };
  }, [waiting]);

  useEffect(() => {
    if (!waiting) return;
    const errors = [errorOf(cmt), errorOf(ekyc)];
    // The one that says why comes first.
    const error = errors.find((one) => one?.message) ?? errors.find(Boolean);
    if (error || (cmt && ekyc)) end(error);
  }, [waiting, cmt, ekyc]);

  return { waiting, wait: () => setWaiting(true) };
}
