import { useEffect, useRef, useState } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { t } from '@/i18n/i18n';
import { AuthApi } from '@/services/api/AuthApi';
import { BiometricsUtil } from '@/services/BiometricsUtil';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { completeLogin, sessionOf } from '@/store/account/completeLogin';
import type { UserInfo } from '@/store/account/AccountSlice';
import { useBiometricPhone, useCurrentPhone } from '@/store/account/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import { GlobalIndicator } from '@/services/GlobalIndicator';

interface Props {
  width?: number;
  backgroundColor?: string;
  paddingHorizontal?: number;
  /** Gets every message meant for the user. */
  onError?: (message: string) => void;
}

/** The same subscriber, written with a leading 0 or with the country's prefix. */
const sameNumber = (one: string | null, other: string | null) =>
  Boolean(one && other) && one?.slice(-9) === other?.slice(-9);

/** The session that the signed challenge opens; null when the user gave up or the server refused. */
async function signIn(id: number): Promise<UserInfo | null> {
  const { data: challenge } = await AuthApi.getChallengeBiometrics(id);
  if (typeof challenge !== 'string' || !challenge) return null;
  const signature = await BiometricsUtil.createBioMetricsSignature('Đăng nhập', challenge);
  if (!signature) return null;
  const reply = await AuthApi.loginWithBiometrics(signature, id);
  const session = sessionOf(reply);
  if (!session && !reply.errors?.length) throw new Error('The login reply opened no session.');
  return session;
}

/** Logs in by face or finger; nothing shows on a phone that has no sensor for it. */
export default function BiometricsButton({
  width = 100,
  backgroundColor = 'transparent',
  paddingHorizontal = 0,
  onError,
}: Props) {
  const { icons } = useAppTheme();
  const typed = useCurrentPhone();
  const enrolled = useBiometricPhone();
  const [sensor, setSensor] = useState<string | null>(null);
  const running = useRef(false);

  useEffect(() => {
    BiometricsUtil.isBiometricstSensorAvailable().then(setSensor, () => {});
  }, []);
  if (!sensor) return null;
  const byFace = BiometricsUtil.isFace(sensor);

  const login = async () => {
    if (running.current) return;
    void buildEvent('login_by_face_finger');
    if (GlobalSettings.ApiSecret) return onError?.('Đã đăng nhập rồi!!');
    const id = Number(GlobalSettings.BiometricsId);
    if (!(id > 0) || !sameNumber(typed, enrolled)) {
      return onError?.(t(byFace ? 'error_biometry_faceid' : 'error_biometry_fingerprint'));
    }
    running.current = true;
    GlobalIndicator.show();
    try {
      const session = await signIn(id);
      void buildEvent(`login_by_face_finger_${session ? 'success' : 'fail'}`);
      if (session) completeLogin(session);
    } catch {
      void buildEvent('login_by_face_finger_fail');
      onError?.('Xảy ra lỗi khi đăng nhập');
    } finally {
      running.current = false;
      GlobalIndicator.hide();
    }
  };

  return (
    <PictureButton
      label={byFace ? 'Đăng nhập bằng khuôn mặt' : 'Đăng nhập bằng vân tay'}
      icon={byFace ? icons.icFaceId : icons.icFingerprint}
      iconStyle={{ width, height: width }}
      resizeMode="contain"
      onPress={login}
      style={{ width: width + 2 * paddingHorizontal, height: width, paddingHorizontal, backgroundColor }}
    />
  );
}
