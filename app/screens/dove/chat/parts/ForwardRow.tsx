import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PersonRow from '@/shared/components/chat/PersonRow';
import { useAppTheme } from '@/theme/useAppTheme';
import { wordsOf } from '@/theme/wordsOf';
import { personName } from '@/utils/personName';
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
  const name = isGroup ? infos.name : personName(infos.fullname, infos.phone);
  const title = { NotPress: t('Send'), Sending: t('Undo'), Sent: t('Sent') }[state];
  const isSending = state === 'Sending';
  return (
    <PersonRow
      avatar={isGroup ? undefined : infos.avatar}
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
          {...(isSending && {
            bgColor: 'transparent',
            borderColor: colors.primary,
            shadowColor: 'transparent',
            showInsetShadow: false,
          })}
          disabled={state === 'Sent'}
          titleStyle={[styles.title, isSending && { color: wordsOf(colors.primary) }]}
          onPress={isSending ? onUndo : onSend}
        />
      }
    />
  );
}

const styles = StyleSheet.create({ title: { paddingHorizontal: 0, fontSize: 13 } });
