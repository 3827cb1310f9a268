import { useEffect, useState } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { BiometricsUtil } from '@/services/BiometricsUtil';
import { useAppSelector } from '@/store/hooks';
import { useBiometricId, useBiometricPhone } from '@/store/account/selectors';
import { useFirstLogin } from '@/store/app/selectors';
import { samePhone } from '@/utils/samePhone';
import { loginByBiometrics } from './loginByBiometrics';

const PAUSE = 1000;

/** Opens the phone's face login by itself, once, for the subscriber who set it up; not right after a logout. */
export function useFaceAttempt(phone: string) {
  const enrolled = useBiometricPhone();
  const id = useBiometricId();
  const byFace = BiometricsUtil.isFace(useAppSelector(({ app }) => app.biometryType));
  const loggedInBefore = useFirstLogin();
  const [attempt] = useState(!loggedInBefore && byFace && samePhone(phone, enrolled) ? { phone, id } : null);

  useEffect(() => {
    // The stored sensor may turn out to be gone: the start asks the phone anew.
    if (!attempt || !byFace) return;
    const timer = setTimeout(() => {
      if (GlobalSettings.activeScreen !== 'DoveHomeLoginScreen') return;
      void loginByBiometrics(attempt.phone);
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [attempt, byFace]);
}
