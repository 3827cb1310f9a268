/*
 * Gives controls and operations that have no other screen a place to be shown and started. The two
 * operation buttons print the reply in a toast, and a third button opens the code dialog through a
 * shared ref. The dialog has to be mounted for that ref to be of use, which is why it is rendered
 * here next to its button. Sample bills and payments become fee rows keyed by billing cycle and by
 * time, so those values must be distinct.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { packageList } from '@/constants/catalogues/packageList';
import { Toast } from '@/services/Toast';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import FeeDetailRow from '@/shared/components/rows/FeeDetailRow';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { useAppDispatch } from '@/store/hooks';
import { formatCurrency } from '@/utils/formatCurrency';
import DovePet from '../controls/DovePet';
import DoveSwitch, { type SwitchLook } from '../controls/DoveSwitch';
import OtpDialog, { GlobalOTPDialogRef } from '../controls/OtpDialog';
import PackagePicker from '../controls/PackagePicker';
import { callFriend, thunkChatGPTAction } from '../idleOperations';
import { SAMPLE_BILLS, SAMPLE_PAYMENTS } from '../sampleHistory';

/**
 * Colours and label for one side of the switch. The track and the knob each take a pair of
 * colours, while their borders take one.
 */
const on: SwitchLook = {
  text: 'Trang phục',
  textColor: '#FFFFFF',
  trackBorder: '#B61A78',
  track: ['#FFD0EA', '#FF9BDD'],
  knobBorder: '#B61A78',
  knob: ['#F664CD', '#E31D93'],
};
/**
 * Copies the look above and then replaces the label and the knob colours, so the track and the
 * text colour stay the same on both sides. The spread has to come first, or it would overwrite the
 * replacements.
 */
const off: SwitchLook = { ...on, text: 'Pet', knob: ['#8E7DF5', '#4B36B8'], knobBorder: '#4B36B8' };

/** What the app's vocabulary has and no screen of it shows or starts. */
export default function IdlePieces() {
  const dispatch = useAppDispatch();
  const [isOn, setOn] = useState(true);
  // Turns any reply into text and keeps at most 120 characters, so a long answer still fits a
  // toast. For the thunk, unwrap comes first: it yields the payload itself, not the action around
  // it, and rejects when the thunk fails, so only a successful reply gets here.
  const tell = (reply: object) => Toast.show(JSON.stringify(reply).slice(0, 120));
  return (
    <View style={{ gap: 16, paddingVertical: 20 }}>
      <DoveSwitch value={isOn} on={on} off={off} onChange={setOn} />
      <DovePet item={{ image: [{ name: 'IDLE', url: '' }] }} />
      <PackagePicker pack={packageList[0][0] as PackageRecord} onPress={() => Toast.show('Đã chọn')} />
      <DovePrimaryButton
        title="thunkChatGPTAction"
        onPress={() =>
          void dispatch(thunkChatGPTAction({ message: 'Pako ơi' }))
            .unwrap()
            .then(tell)
        }
      />
      <DovePrimaryButton
        title="callFriend"
        onPress={() => void callFriend('1002', { type: 'CALL' }).then(tell)}
      />
      <DovePrimaryButton
        title="OtpDialog"
        onPress={() =>
          GlobalOTPDialogRef.current?.show({
            title: 'Nhập mã OTP',
            message: 'Mã nào cũng đúng',
            confirmTitle: 'Xác nhận',
            // Accepts whatever was entered and resolves at once, with no wait to simulate a
            // request. The optional call around it does nothing while the ref is empty.
            onConfirm: async () => ({}),
          })
        }
      />
      <OtpDialog />
      {SAMPLE_BILLS.map(({ billCycle, call, package: pack }) => (
        <FeeDetailRow
          key={billCycle}
          leftTitle={billCycle}
          rightTitle={String(formatCurrency(call + pack))}
        />
      ))}
      {SAMPLE_PAYMENTS.map(({ time, amount, paymentMethodText }) => (
        <FeeDetailRow
          key={time}
          leftTitle={paymentMethodText}
          leftSubtitle={time}
          rightTitle={String(formatCurrency(amount))}
        />
      ))}
    </View>
  );
}
