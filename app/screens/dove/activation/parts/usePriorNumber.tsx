import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { isSuccess } from '@/services/http/isSuccess';
import { failureText, tellUntold } from '@/services/http/tellFailure';
import { openCodeDialog } from '@/services/openCodeDialog';
import { whileBusy } from '@/services/whileBusy';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import AppText from '@/shared/components/text/AppText';
import { useConfig, useInReview } from '@/store/app/selectors';
import { isValidPhone } from '@/utils/isValidPhone';
import { once } from '@/utils/once';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';
import { withNumber } from '@/utils/withNumber';
import { bareNumber } from '@/utils/samePhone';

const ASKING = 'code for an earlier number';

interface Options {
  /** Which of the owner's numbers is meant: "số thuê bao trước của bạn". */
  which: string;
  /** An empty field is marked as wrong, too. */
  strict?: boolean;
  /** The owner has no number yet (null), or has proved that it is theirs. */
  onProved: (phone: string | null) => void;
}

/**
 * Whose card already has a number of the network proves by a code that this number is theirs. `prove` asks whether
 * that is needed; the sheet belongs at the end of the screen.
 */
export function usePriorNumber({ which, strict = false, onProved }: Options) {
  const { ospHotline } = useConfig();
  const review = useInReview();
  const [idNumber, setIdNumber] = useState<string | null>(null);
  const [phone, setPhone] = useState('');
  const asking = useBusy(ASKING);
  const later = useLaterMove();
  const isOpen = useRef(false);
  isOpen.current = idNumber !== null;
  const isValid = isValidPhone(phone);
  const close = () => setIdNumber(null);

  const prove = async (card: string) => {
    const reply = await once(ASKING, () => whileBusy(() => SubscriberApi.checkRequiredOtp(card)));
    // Nobody gets past this question because it got no answer: the user presses again.
    if (!reply) return;
    if (!isSuccess(reply) || !reply.data) return tellUntold(reply);
    if (reply.data.verifyOTP) setIdNumber(card);
    else onProved(null);
  };

  const sendCode = async () => {
    if (idNumber === null) return;
    const number = trimPhoneNumber(phone);
    const request = () => SubscriberApi.requestRequiredOtp(idNumber, number);
    const reply = await once(ASKING, request);
    if (!reply) return;
    if (!isSuccess(reply)) return tellUntold(reply);
    // Who has closed the sheet meanwhile, or left, is asked for nothing.
    later(() => {
      if (!isOpen.current) return;
      openCodeDialog({
        phone,
        review,
        onResendPress: request,
        check: async (code) => {
          const answer = await SubscriberApi.verifyRequiredOtp(number, code);
          if (!isSuccess(answer)) return failureText(answer);
          close();
          onProved(number);
          return null;
        },
      });
    });
  };

  const sheet = (
    <BottomSheet
      inScreen
      visible={idNumber !== null}
      title="Xác minh thuê bao"
      style={styles.content}
      onClose={close}
    >
      <AppText kind="primaryH20">
        {`Số giấy tờ đã đứng thuê bao Velkor/Corvanet trước đó. Vui lòng nhập ${which} để thực hiện xác thực`}
      </AppText>
      <DoveCustomTextInput
        isNumber
        placeholder="Số điện thoại"
        value={phone}
        message={(strict || phone) && !isValid ? '!! Số thuê bao không hợp lệ' : undefined}
        onChangeText={(text) => setPhone(bareNumber(text))}
        onClear={() => setPhone('')}
      />
      <DovePrimaryButton
        delta={4}
        title="Gửi OTP"
        busy={asking}
        disabled={!isValid}
        onPress={() => void sendCode()}
      />
      <AppText kind="secondaryS14" style={styles.help}>
        {`Quên số thuê bao/không sử dụng? Hãy liên hệ ${withNumber('hotline CSKH', ospHotline)} hoặc đến cửa hàng Corvanet gần nhất để được hỗ trợ xử lý`}
      </AppText>
    </BottomSheet>
  );
  return { prove, sheet };
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  help: { lineHeight: 20 },
});
