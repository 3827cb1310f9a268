import { useEffect, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { AccountApi } from '@/services/api/AccountApi';
import type { ApiError } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { tellUntold } from '@/services/http/tellFailure';
import { errorOf, tellCheckFailure } from '@/services/identity/checkFailure';
import { checkAgain, EKYCActions } from '@/services/identity/startCapture';
import { eKYCActions } from '@/store/activation/actions';
import { useEKYCInfo, useEKYCSignatureUrl } from '@/store/activation/selectors';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';

/**
 * Waits for the card's reading, the face's match and the upload of the signature, in whatever order they come.
 * The last one leads on; a failure is told with the way out of it.
 */
export function useCheckedIdentity({ onDone, onRetake }: { onDone: () => void; onRetake: () => void }) {
  const dispatch = useAppDispatch();
  const { cmt, ekyc } = useEKYCInfo();
  const signatureUrl = useEKYCSignatureUrl();
  const [waiting, setWaiting] = useState(false);
  const newest = useRef<object>(null);
  // Whoever leaves while it waits takes the indicator along.
  useEffect(() => {
    if (!waiting) return;
    GlobalIndicator.show(' ', 'circle');
    return GlobalIndicator.hide;
  }, [waiting]);

  /** What an upload brings after that belongs to nobody. */
  const end = () => {
    newest.current = null;
    setWaiting(false);
  };

  const submit = async () => {
    const { signature } = store.getState().eKYC;
    if (!signature || newest.current) return;
    const mine = {};
    newest.current = mine;
    setWaiting(true);
    // The address of an earlier signature must not lead on.
    dispatch(eKYCActions.setSignatureUrl(null));
    const reply = await AccountApi.uploadFiles(null, [signature], false);
    if (newest.current !== mine) return;
    // Somebody else is here now, or has signed anew.
    if (store.getState().eKYC.signature !== signature) return end();
    const path = isSuccess(reply) && Array.isArray(reply.data) ? reply.data[0] : null;
    if (path) return void dispatch(eKYCActions.setSignatureUrl(path));
    end();
    tellUntold(reply, 'Chưa tải được chữ ký lên. Bạn thử lại nhé!');
  };

  const tell = useEffectEvent((error: ApiError) => {
    end();
    tellCheckFailure(error, {
      again: () => {
        checkAgain(EKYCActions.UpdateInfomation);
        void submit();
      },
      retake: onRetake,
    });
  });
  const leadOn = useEffectEvent(() => {
    end();
    onDone();
  });

  useEffect(() => {
    if (!waiting) return;
    const error = errorOf(cmt) ?? errorOf(ekyc);
    if (error) tell(error);
    else if (cmt && ekyc && signatureUrl) leadOn();
  }, [waiting, cmt, ekyc, signatureUrl]);

  return { waiting, submit };
}
