import { useCallback } from 'react';
import { useDoveOtpRetreiver } from '@/hooks/useDoveOtpRetreiver';
import { isSuccess } from '@/services/http/isSuccess';
import { tellFailure } from '@/services/http/tellFailure';
import { Toast } from '@/services/Toast';
import { whileBusy } from '@/services/whileBusy';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { useAppDispatch } from '@/store/hooks';
import { thunkGetUsageDetail, type UsageQuestion } from '@/store/transaction/operations';
import { once } from '@/utils/once';

/** With a bill type behind it: while this runs, that row waits for its code or its list. */
export const UNLOCKING = 'unlock usage';

/**
 * Whom the subscriber called and wrote to opens only by a code to their own number. Loads the asked list with it;
 * false when there is no code, and then nothing is to follow.
 */
export function useUnlockUsage() {
  const dispatch = useAppDispatch();
  const phone = useMyPhoneNumber();
  const retrieveOtp = useDoveOtpRetreiver();
  return useCallback(
    async (question: UsageQuestion) => {
      const load = async () => {
        if (!phone) {
          Toast.show('No phone or biometrics detected');
          return false;
        }
        const answer = await retrieveOtp('charge');
        if (!answer?.otpToken) return false;
        const opening = dispatch(thunkGetUsageDetail({ ...question, tokenOtp: answer.otpToken }));
        const reply = await opening.unwrap();
        // Its page opens all the same, and asks without the refused token: that answer names another reason.
        if (!isSuccess(reply)) tellFailure(reply);
        return true;
      };
      // One code at a time, and only the tapped row shows that it waits.
      const unlocked = await once(UNLOCKING, () =>
        once(`${UNLOCKING} ${question.type}`, () => whileBusy(load)),
      );
      return unlocked === true;
    },
    [dispatch, phone, retrieveOtp],
  );
}
