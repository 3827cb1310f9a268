import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Portrait from '@/shared/components/chat/Portrait';
import AppText from '@/shared/components/text/AppText';
import type { ChatMessage } from '@/store/chat/records';
import { useForwardMessageUtil } from '@/store/chat/useForwardMessageUtil';
import type { ForwardTarget } from '../forwardTargets';

/** So long the user can take it back (ms). */
const UNDO = 2000;

type State = 'NotPress' | 'Sending' | 'Sent';

/** Passes the message on to one friend or group. It leaves also when the screen has been closed meanwhile. */
export default function ForwardRow({ target, chat }: { target: ForwardTarget; chat: ChatMessage }) {
  const { type, infos } = target;
  const forward = useForwardMessageUtil();
  const [state, setState] = useState<State>('NotPress');
  const [timer, setTimer] = useState<ReturnType<typeof setTimeout>>();
  const name = type === 'Group' ? infos.name : (infos.fullname ?? infos.phone);

  const send = () => {
    const { type: kind, content, metadata, chatId } = chat;
    const to = type === 'Group' ? { groupId: infos.id } : { userId: infos.id };
    forward({ type: kind, content, metadata, chatId, ...to });
    setState('Sent');
  };
  const press = () => {
    clearTimeout(timer);
    setState('Sending');
    setTimer(setTimeout(send, UNDO));
  };
  const undo = () => {
    clearTimeout(timer);
    setState('NotPress');
  };

  return (
    <View style={styles.row}>
      <Portrait uri={type === 'Group' ? infos.image : infos.avatar} name={name} />
      <AppText kind="titleS14" numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      {state === 'Sending' ? (
        <DoveNegativeButton
          title={t('Undo')}
          accessibilityLabel={`${t('Undo')}: ${name}`}
          width={92}
          height={32}
          delta={2}
          onPress={undo}
        />
      ) : (
        <DovePrimaryButton
          title={state === 'Sent' ? t('Sent') : t('Send')}
          accessibilityLabel={`${state === 'Sent' ? t('Sent') : t('Send')}: ${name}`}
          width={92}
          height={32}
          delta={2}
          disabled={state === 'Sent'}
          onPress={press}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60 },
  name: { flex: 1, minWidth: 0 },
});
