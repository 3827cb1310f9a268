import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Portrait from '@/shared/components/chat/Portrait';
import AppText from '@/shared/components/text/AppText';
import type { ForwardTarget } from '../forwardTargets';
import type { ForwardState } from '../useForwarding';

interface Props {
  target: ForwardTarget;
  state: ForwardState;
  onSend: () => void;
  onUndo: () => void;
}

/** One friend or group that the message can be passed on to. */
export default function ForwardRow({ target, state, onSend, onUndo }: Props) {
  const { type, infos } = target;
  const name = type === 'Group' ? infos.name : (infos.fullname ?? infos.phone);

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
          onPress={onUndo}
        />
      ) : (
        <DovePrimaryButton
          title={state === 'Sent' ? t('Sent') : t('Send')}
          accessibilityLabel={`${state === 'Sent' ? t('Sent') : t('Send')}: ${name}`}
          width={92}
          height={32}
          delta={2}
          disabled={state === 'Sent'}
          onPress={onSend}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60 },
  name: { flex: 1, minWidth: 0 },
});
