import { useState } from 'react';
import { t } from '@/i18n/i18n';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { capitalizeName } from '@/utils/capitalizeName';

interface Props {
  value: string;
  editable: boolean;
  message?: string;
  onChange: (name: string) => void;
}

/**
 * A name, kept with capital letters. While it is being typed it stays as it is: Vietnamese keyboards put their marks
 * on the letters before, and lose them when somebody else changes the text.
 */
export default function NameInput({ value, editable, message, onChange }: Props) {
  const [typed, setTyped] = useState<string | null>(null);
  const change = (text: string) => {
    setTyped(text);
    onChange(capitalizeName(text));
  };
  return (
    <DoveCustomTextInput
      placeholder={t('Full name')}
      heightInput={44}
      editable={editable}
      message={message}
      value={typed ?? value}
      onChangeText={change}
      onBlur={() => setTyped(null)}
      onClear={() => change('')}
    />
  );
}
