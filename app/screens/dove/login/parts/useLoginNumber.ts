import { useState } from 'react';
import { AccountActions } from '@/store/account/AccountSlice';
import { useAppDispatch } from '@/store/hooks';
import { useCurrentPhone } from '@/store/account/selectors';
import { isValidPhone } from '@/utils/isValidPhone';
import { bareNumber } from '@/utils/samePhone';
import { forgetNumber } from './loginByOtp';

/** A login screen's number field: it starts from, and remembers, the last valid number typed on any of them. */
export function useLoginNumber() {
  const dispatch = useAppDispatch();
  const remembered = useCurrentPhone();
  const [phone, setPhone] = useState(remembered ?? '');
  const [error, setError] = useState('');

  return {
    phone,
    error,
    /** True when the number can be used; else the field says why not. */
    check() {
      const valid = isValidPhone(phone);
      setError(valid ? '' : 'Số điện thoại không hợp lệ');
      return valid;
    },
    field: {
      text: phone,
      errorMessage: error,
      isNumber: true,
      onTextChange(typed: string) {
        const text = bareNumber(typed);
        if (text !== phone) forgetNumber();
        setPhone(text);
        if (isValidPhone(text)) dispatch(AccountActions.setCurrentPhone(text));
      },
      onClear() {
        forgetNumber();
        setPhone('');
        setError('');
        dispatch(AccountActions.setCurrentPhone(''));
      },
    },
  };
}
