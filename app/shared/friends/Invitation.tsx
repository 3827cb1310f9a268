import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { appBridge } from '@/services/appBridge';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PersonRow from '@/shared/components/chat/PersonRow';
import FormPage from '@/shared/components/layout/FormPage';
import AppText from '@/shared/components/text/AppText';
import type { ChatProfile } from '@/store/chat/records';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { personName } from '@/utils/personName';

const LONGEST = 150;

interface Props {
  profile: ChatProfile;
  /** The screen closes with it. */
  onSend: (message: string) => void;
}

/** A few words to somebody whom the user wants as a friend. */
export default function Invitation({ profile, onSend }: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const [message, setMessage] = useState(() => t('hi_friend'));
  const [focused, setFocused] = useState(true);
  const isSent = useRef(false);

  const send = () => {
    // While the screen goes, its button is still there.
    if (isSent.current) return;
    isSent.current = true;
    onSend(message);
    appBridge.NavigatorUtil?.goBack();
  };
  return (
    <FormPage
      title={t('Add friend')}
      picture="letter"
      foot={
        <DovePrimaryButton title={t('Send invitation')} delta={4} disabled={!message.trim()} onPress={send} />
      }
      contentStyle={styles.page}
    >
      <PersonRow
        avatar={profile.avatar}
        initialOf={personName(profile.nickname, profile.fullname)}
        title={personName(profile.fullname, profile.nickname)}
      >
        <AppText kind="secondary18" numberOfLines={1}>
          {profile.phone}
        </AppText>
      </PersonRow>
      <View style={[plate(colors, { chosen: focused }), styles.field]}>
        <TextInput
          accessibilityLabel={t('Say hi!')}
          autoFocus
          multiline
          maxLength={LONGEST}
          value={message}
          placeholder={t('Say hi!')}
          placeholderTextColor={colors.secondaryText}
          selectionColor={colors.primary}
          style={[Styles.Text.primary(themeName), styles.words]}
          onChangeText={setMessage}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
        />
      </View>
      <View style={styles.count}>
        <AppText kind="secondary18">{message.length}/</AppText>
        <AppText kind="titleS14" style={styles.most}>
          {LONGEST}
        </AppText>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 20 },
  field: { height: 100, marginTop: 20 },
  words: {
    flex: 1,
    paddingHorizontal: 14,
    paddingVertical: 10,
    textAlignVertical: 'top',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  count: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', marginVertical: 12 },
  most: { fontSize: 12 },
});
