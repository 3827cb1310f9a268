import type { ComponentProps } from 'react';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props extends Pick<ComponentProps<typeof DoveCustomTextInput>, 'onActionDone'> {
  phone: string;
  wrong: boolean;
  onChange: (phone: string) => void;
}

/** A number typed or picked among the contacts. */
export default function ContactField({ phone, wrong, onChange, onActionDone }: Props) {
  const { colors } = useAppTheme();
  return (
    <DoveCustomTextInput
      type="contact"
      title="Bạn muốn nạp tiền vào số"
      placeholder="Nhập số điện thoại"
      isNumber
      value={phone}
      borColor={wrong ? colors.error : undefined}
      message={wrong ? 'Số điện thoại không hợp lệ' : ''}
      onChangeText={onChange}
      onClear={() => onChange('')}
      onActionDone={onActionDone}
    />
  );
}
