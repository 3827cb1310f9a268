import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { ND13Api } from '@/services/api/ND13Api';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { failureText } from '@/services/http/tellFailure';
import { openCodeDialog } from '@/services/openCodeDialog';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PolicyText from '@/shared/components/consent/PolicyText';
import {
  dialogPicture,
  emptyPicture,
  showDoveConfirmDialog,
  showDoveNotificationDialog,
} from '@/shared/components/dialog/dialogs';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import FormPage from '@/shared/components/layout/FormPage';
import { SideBySide } from '@/shared/components/layout/MainBar';
import AppText from '@/shared/components/text/AppText';
import { AccountActions } from '@/store/account/AccountSlice';
import { useNeedConfirmND13 } from '@/store/account/consent';
import { useMyPhoneNumber } from '@/store/account/selectors';
import { useAppDispatch } from '@/store/hooks';
import { BaseIcons } from '@/theme/BaseIcons';
import { humanizeTime } from '@/utils/humanizeTime';
import { once } from '@/utils/once';

const ASKING = 'consent code';

/** These calls are quiet: without the server's own words the user reads what may have happened. */
function tellRefusal(reply: ApiResponse) {
  const text = failureText(reply);
  if (text === null) return;
  showDoveNotificationDialog({
    title: 'Có lỗi xảy ra',
    message: emptyPicture(text),
    confirmText: 'Đóng',
    dismissable: false,
  });
}

/**
 * Whether the consent stands. After a lost answer it may, and then the server refuses the code of the next try: it is
 * asked either way.
 */
async function accept(code: string): Promise<string | null> {
  const reply = await ND13Api.verifyOtp(code);
  if (isSuccess(reply)) return null;
  // The code dialog says so itself: a second dialog would lie over the one that tells of the consent.
  if (reply.answered === false) explainMyself(reply);
  const { data } = await ND13Api.checkPhone();
  if (data?.status === 'ACCEPTED') {
    explainMyself(reply);
    return null;
  }
  return reply.errors?.[0]?.message || failureText(reply) || t('wrong_otp');
}

/** The consent to the use of personal data, confirmed by a code. */
export default function DoveConfirmDecreeScreen() {
  const dispatch = useAppDispatch();
  const phone = useMyPhoneNumber() ?? '';
  const { userNeedConfirmND13: isNeeded, acceptedTime } = useNeedConfirmND13();
  const [agreed, setAgreed] = useState(false);
  const asking = useBusy(ASKING);
  const later = useLaterMove();

  useEffect(() => void dispatch(AccountActions.setLastTimeShowND13()), [dispatch]);

  const succeed = () =>
    showDoveConfirmDialog({
      title: 'Thành công',
      message: dialogPicture(
        BaseIcons.icMascotSuccess,
        'Bạn đã hoàn thành xác nhận các điều khoản và chính sách bảo vệ dữ liệu cá nhân đối với khách hàng Velkor',
      ),
      dismissable: false,
      options: [{ title: 'Đóng', type: 'default', onPress: () => later(NavigatorUtil.goBack) }],
    });

  const agree = async () => {
    const reply = await once(ASKING, ND13Api.requestOtp);
    if (!reply) return;
    if (!isSuccess(reply)) return tellRefusal(reply);
    // Who has put it off meanwhile is on another screen.
    later(() => {
      const hide = openCodeDialog({
        phone,
        onResendPress: async () => {
          const again = await ND13Api.requestOtp();
          if (isSuccess(again)) return;
          hide();
          later(() => tellRefusal(again));
        },
        check: async (code) => {
          const refusal = await accept(code);
          if (refusal === null) succeed();
          return refusal;
        },
      });
    });
  };

  const remindLater = () => {
    dispatch(AccountActions.setLastTimeRemindLaterND13());
    void ND13Api.updateStatus('LATER');
    NavigatorUtil.goBack();
  };

  return (
    <FormPage
      title="Xác nhận NĐ13"
      isHideLeftIcon={isNeeded}
      contentStyle={styles.content}
      foot={
        isNeeded && (
          <>
            <CheckBoxText
              text="Tôi xác nhận đã đọc, hiểu và đồng ý các nội dung trong bản chính sách bảo vệ dữ liệu cá nhân của Velkor"
              checked={agreed}
              onValueChange={setAgreed}
            />
            <SideBySide>
              <DovePrimaryButton
                delta={4}
                title="Đồng ý"
                disabled={!agreed}
                busy={asking}
                onPress={() => void agree()}
              />
              <DoveNegativeButton delta={4} title="Nhắc tôi sau" onPress={remindLater} />
            </SideBySide>
          </>
        )
      }
    >
      <PolicyText title="Bảo mật thông tin" />
      {acceptedTime ? (
        <AppText even color="secondaryText" style={styles.accepted}>
          {`Khách hàng đã chấp nhận NĐ13 vào ${humanizeTime(acceptedTime)}`}
        </AppText>
      ) : null}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20 },
  accepted: { marginTop: 20, fontStyle: 'italic', lineHeight: 20 },
});
