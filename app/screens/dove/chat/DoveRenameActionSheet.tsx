import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import { keyboard } from '@/platform/keyboard';
import { ChatApi } from '@/services/api/ChatApi';
import { isSuccess } from '@/services/http/isSuccess';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PictureButton from '@/shared/components/buttons/PictureButton';
import DoveTextInput from '@/shared/components/fields/DoveTextInput';
import AboveKeyboard from '@/shared/components/layout/AboveKeyboard';
import AppText from '@/shared/components/text/AppText';
import { AccountActions } from '@/store/account/AccountSlice';
import { groupEdits } from '@/store/chat/groupEdits';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { whileHere } from '@/utils/sameLogin';

/** The user's own name changes once the server has taken it, wherever the user is by then. */
async function changeOwnName(nickname: string) {
  const reply = await whileHere(ChatApi.changeNickName({ nickname }));
  if (reply && isSuccess(reply)) store.dispatch(AccountActions.updateUserInfo({ nickname }));
}

/** One field for three names: of a group, of a member inside it, or the user's own. */
export default function DoveRenameActionSheet({ route }: ScreenProps<'DoveRenameActionSheet'>) {
  const { groupId, friend, isChangeNickName = false } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const [name, setName] = useState('');
  useUnderWay(name !== '');
  const back = () => NavigatorUtil.goBack();

  const save = () => {
    back();
    if (isChangeNickName) void changeOwnName(name);
    else if (groupId === undefined) return;
    else if (friend) void dispatch(groupEdits.setNickname(groupId, friend.id ?? '', name));
    else void dispatch(groupEdits.rename(groupId, name));
  };
  const hint = isChangeNickName
    ? 'Nhập Nickname mới'
    : friend
      ? 'Đặt biệt danh mới'
      : 'Nhập tên mới cho nhóm';

  return (
    <AboveKeyboard style={styles.screen}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Đóng"
        style={StyleSheet.absoluteFill}
        onPress={back}
      />
      <Pressable accessible={false} style={styles.card} onPress={keyboard.dismiss}>
        <AppText accessibilityRole="header" kind="titleS18" center>
          {friend ? 'Đặt biệt danh' : t('Rename')}
        </AppText>
        <DoveTextInput
          text={name}
          placeholder={hint}
          textInputProps={{ autoFocus: true }}
          onTextChange={setName}
          onClear={() => setName('')}
        />
        <View style={styles.buttons}>
          <View style={styles.button}>
            <DoveNegativeButton title={t('Cancel')} height={45} delta={3} onPress={back} />
          </View>
          <View style={styles.button}>
            <DovePrimaryButton title={t('Ok')} height={45} delta={3} disabled={!name.trim()} onPress={save} />
          </View>
        </View>
        <PictureButton
          label={t('Close')}
          icon={icons.icClose}
          iconStyle={styles.cross}
          hitSlop={10}
          style={styles.close}
          onPress={back}
        />
      </Pressable>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 20, backgroundColor: 'rgba(16,18,60,0.45)' },
  card: {
    gap: 20,
    padding: 20,
    paddingTop: 24,
    borderRadius: 20,
    backgroundColor: '#FFFFFF',
    ...hardEdge('rgba(20,24,126,0.35)', 4),
  },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  close: { position: 'absolute', top: 14, right: 14 },
  cross: { width: 24, height: 24 },
});
