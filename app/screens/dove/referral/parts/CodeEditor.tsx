import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type TextInput } from 'react-native';
import { Const } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { keyboard } from '@/platform/keyboard';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import { Toast } from '@/services/Toast';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import AppText from '@/shared/components/text/AppText';
import { useS2SEditRefBanner } from '@/store/dove/season';
import { thunkGetS2SProfile, thunkUpdateS2SRef } from '@/store/dove/socialOperations';
import { useAppDispatch } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { parseBoolean } from '@/utils/parseBoolean';
import { codeLetters, splitCode } from '../referral';
import { copyLink, myLink } from '../useReferral';

const KEY = 'referral/code';

interface Props {
  /** The stored code: all links carry it, whatever is being typed. */
  code: string;
  /** Nobody knows yet which code it is. */
  waits: boolean;
}

/** The user's own code, which they may change once. */
export default function CodeEditor({ code, waits }: Props) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const banner = useS2SEditRefBanner();
  const busy = useBusy(KEY);
  const [prefix, stored] = splitCode(code);
  const [typed, setTyped] = useState<string>();
  const [changed, setChanged] = useState(false);
  const [focused, setFocused] = useState(false);
  const own = typed ?? stored;
  const field = useRef<TextInput>(null);

  const save = async () => {
    const outcome = await sendForSure({
      key: KEY,
      wish: prefix + own,
      spends: true,
      send: () => dispatch(thunkUpdateS2SRef({ ref: prefix + own })).unwrap(),
      ask: () => dispatch(thunkGetS2SProfile()).unwrap(),
      isDone: ({ data }) => Boolean(parseBoolean(data?.refEdit)),
      again: () => void save(),
      what: 'đổi mã giới thiệu',
    });
    if (outcome.is === 'refused') tellUntold(outcome.reply);
    if (outcome.is === 'earlier')
      Toast.show(`Mã của bạn đã được đổi thành ${outcome.answer.data?.refDownload} từ lần trước rồi`);
    else if (outcome.is !== 'done') return;
    setTyped(undefined);
    setChanged(false);
  };
  const ask = () => {
    keyboard.dismiss();
    showDoveConfirmDialog({
      title: 'Bạn có chắc chắn muốn đổi mã giới thiệu?',
      message: 'Mã giới thiệu của bạn chỉ có thể thay đổi 1 lần!',
      options: [
        { title: 'Đồng ý', type: 'default', onPress: () => void save() },
        { title: 'Quay lại', type: 'cancel' },
      ],
    });
  };

  return (
    <View style={styles.block}>
      <AppText color="#FFFFFF">Mã giới thiệu</AppText>
      <View>
        <DoveCustomTextInput
          refInput={field}
          accessibilityLabel="Mã giới thiệu"
          prefixText={prefix}
          value={own}
          editable={!waits && !busy}
          heightInput={44}
          suffixIcon={focused || waits ? undefined : icons.icEdit}
          onSuffixIconPress={() => field.current?.focus()}
          onChangeText={(text) => {
            setTyped(codeLetters(text));
            setChanged(true);
          }}
          onClear={() => setTyped('')}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
        />
        {waits && <ActivityIndicator style={styles.ring} />}
      </View>
      <ErrorableImage source={banner} width={Const.fullScreenWidth - 40} />
      {changed ? (
        <DovePrimaryButton
          title="Lưu mã giới thiệu này"
          height={38}
          delta={3}
          busy={busy}
          // An empty code would use up the one change for nothing.
          disabled={!own}
          onPress={ask}
        />
      ) : (
        <DovePrimaryButton
          title="Sao chép link giới thiệu"
          height={38}
          delta={3}
          disabled={waits}
          onPress={() => copyLink(myLink())}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  ring: { position: 'absolute', right: 14, top: 14 },
});
