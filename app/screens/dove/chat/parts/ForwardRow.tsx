import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PersonRow from '@/shared/components/chat/PersonRow';
import { useAppTheme } from '@/theme/useAppTheme';
import { groupPrefix, type ForwardTarget } from '../forwardTargets';
import type { ForwardState } from '../useForwarding';

interface Props {
  target: ForwardTarget;
  state: ForwardState;
  onSend: () => void;
  onUndo: () => void;
}

/** One friend or group that the message can be passed on to. */
export default function ForwardRow({ target, state, onSend, onUndo }: Props) {
  const { colors } = useAppTheme();
  const { type, infos } = target;
  const isGroup = type === 'Group';
  const name = isGroup ? infos.name : (infos.fullname ?? infos.phone);
  const title = { NotPress: t('Send'), Sending: t('Undo'), Sent: t('Sent') }[state];
  // Ten of them stand below each other: only the one that can still be taken back is white.
  const isSending = state === 'Sending';
  return (
    <PersonRow
      avatar={isGroup ? infos.image : infos.avatar}
      initialOf={name}
      kind={isGroup ? groupPrefix() : undefined}
      title={isGroup ? infos.name.slice(groupPrefix().length) : name}
      action={
        <DovePrimaryButton
          title={title}
          accessibilityLabel={`${title}: ${name}`}
          width={72}
          height={30}
          delta={2}
          bgColor={isSending ? 'transparent' : '#FFF0F9'}
          borderColor={state === 'Sent' ? undefined : isSending ? colors.primary : colors.activeBtnBorder}
          shadowColor={isSending ? 'transparent' : colors.activeBtnBorder}
          showInsetShadow={false}
          disabled={state === 'Sent'}
          titleStyle={[styles.title, state !== 'Sent' && { color: colors.primaryShadow }]}
          onPress={isSending ? onUndo : onSend}
        />
      }
    />
  );
}

const styles = StyleSheet.create({ title: { paddingHorizontal: 0, fontSize: 13 } });
