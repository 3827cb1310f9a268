import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import type { PickedContact } from '@/shared/components/fields/pickContact';
import SectionTitle from '@/shared/components/layout/SectionTitle';
import Remark from '@/shared/components/text/Remark';
import { useConfig } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { capitalizeName } from '@/utils/capitalizeName';
import { isValidEmail } from '@/utils/isValidEmail';
import { isValidPhone } from '@/utils/isValidPhone';
import { bareNumber } from '@/utils/samePhone';
import { isPhone, type CheckoutForm, type Fault } from './CheckoutForm';
import NameInput from './NameInput';

interface Props {
  form: CheckoutForm;
  fault: Fault | null;
  canEdit: boolean;
  hasESim: boolean;
  /** The eSIM comes by mail. */
  needsEmail: boolean;
  change: (part: Partial<CheckoutForm>) => void;
}

/** Who buys the SIM: typed, or taken from the contacts. */
export default function BuyerFields({ form, fault, canEdit, hasESim, needsEmail, change }: Props) {
  const { colors, icons } = useAppTheme();
  const { payment_subscriber_note: note } = useConfig();
  const takeContact = ({ number, name, emails }: Partial<PickedContact>) => {
    const email = emails?.find(({ address }) => isValidEmail(address))?.address;
    change({
      ...(isValidPhone(number) && { phone: number }),
      ...(email && { email }),
      ...(name && { receiverName: capitalizeName(name) }),
    });
  };
  return (
    <>
      <SectionTitle icon={icons.icPeople} need>
        {t('Receiver')}
      </SectionTitle>
      <View style={styles.group}>
        <NameInput
          value={form.receiverName}
          editable={canEdit}
          message={fault?.receiverName}
          onChange={(receiverName) => change({ receiverName })}
        />
        <DoveCustomTextInput
          type="contact"
          isNumber
          placeholder={t('Phone number')}
          heightInput={44}
          styles={styles.contact}
          editable={canEdit}
          value={form.phone}
          message={fault?.phone}
          borColor={isPhone(form.phone) ? undefined : colors.error}
          onChangeText={(phone) => change({ phone: bareNumber(phone) })}
          onClear={() => change({ phone: '' })}
          onActionDone={takeContact}
        />
      </View>
      {note ? <Remark>{String(note)}</Remark> : null}

      <SectionTitle icon={icons.icEmail} need={needsEmail}>
        {hasESim ? 'Địa chỉ email nhận eSIM' : t('Email address')}
      </SectionTitle>
      <DoveCustomTextInput
        placeholder={t('Email')}
        heightInput={44}
        editable={canEdit}
        value={form.email}
        message={fault?.email}
        // Keyboards put a blank behind an address that they complete.
        onChangeText={(email) => change({ email: email.trim() })}
        onClear={() => change({ email: '' })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  // A field with a button keeps room for a label, also without one.
  contact: { marginTop: -8 },
});
