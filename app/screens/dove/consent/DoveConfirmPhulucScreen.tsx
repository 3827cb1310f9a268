import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PolicyText from '@/shared/components/consent/PolicyText';
import CheckBoxText from '@/shared/components/fields/CheckBoxText';
import FormPage from '@/shared/components/layout/FormPage';
import AppText from '@/shared/components/text/AppText';
import { AccountActions } from '@/store/account/AccountSlice';
import { ActivationSubscriberSlice } from '@/store/activation/ActivationSubscriberSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LEAD, NOTES, purposes, type Consents } from './parts/purposes';

const all = (value: boolean) => Object.fromEntries(purposes.map(({ key }) => [key, value])) as Consents;

/** What the data of a new contract may be used for. The choice is sent with the contract. */
export default function DoveConfirmPhulucScreen() {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => state.activationSubscriber);
  const [consents, setConsents] = useState(
    () => Object.fromEntries(purposes.map(({ key }) => [key, stored[key]])) as Consents,
  );
  const given = purposes.filter(({ key }) => consents[key]).length;
  const [agreed, setAgreed] = useState(given > 0);
  const isMixed = given > 0 && given < purposes.length;

  useEffect(() => void dispatch(AccountActions.setLastTimeShowND13()), [dispatch]);

  const confirm = () => {
    dispatch(ActivationSubscriberSlice.actions.updateCheckList(consents));
    NavigatorUtil.goBack();
  };

  return (
    <FormPage
      title="Xác thực hợp đồng"
      contentStyle={styles.content}
      foot={
        <>
          <CheckBoxText
            text="Tôi xác nhận đã đọc, hiểu và đồng ý các nội dung trong bản chính sách bảo vệ dữ liệu cá nhân của Velkor"
            checked={agreed}
            halfChecked={agreed && isMixed}
            style={styles.consent}
            onValueChange={(checked) => {
              setAgreed(checked);
              if (checked) setConsents(all(true));
            }}
          />
          <DovePrimaryButton delta={4} title="Xác nhận" disabled={!agreed} onPress={confirm} />
        </>
      }
    >
      <PolicyText title="Thoả thuận về việc xử lý và bảo vệ dữ liệu cá nhân" />
      <AppText color="secondaryText" style={styles.text}>
        {LEAD}
      </AppText>
      <View style={styles.purposes}>
        {purposes.map(({ key, text, isFree }) => (
          <CheckBoxText
            key={key}
            text={text}
            checked={consents[key]}
            disabled={!isFree}
            style={styles.purpose}
            textStyle={styles.words}
            onValueChange={(checked) => setConsents({ ...consents, [key]: checked })}
          />
        ))}
      </View>
      <AppText kind="titleS14">Lưu ý của Corvanet:</AppText>
      {NOTES.map((note) => (
        <AppText key={note} kind="secondary18">
          {note}
        </AppText>
      ))}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20, gap: 14 },
  text: { lineHeight: 21 },
  purposes: { gap: 18 },
  purpose: { alignItems: 'flex-start' },
  consent: { alignItems: 'flex-start', marginBottom: 6 },
  words: { fontSize: 14, lineHeight: 20, opacity: 1 },
});
