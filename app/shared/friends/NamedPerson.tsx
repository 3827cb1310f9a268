import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import { ChatApi } from '@/services/api/ChatApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { keepAsking } from '@/services/http/untilAnswered';
import DayPage from '@/shared/components/layout/DayPage';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import Notice from '@/shared/components/lists/Notice';
import { useUserId } from '@/store/account/selectors';
import type { ChatProfile } from '@/store/chat/records';
import { samePhone } from '@/utils/samePhone';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';

interface Props {
  /** Without an id, a link has named them: by their number or their user name. */
  person: ChatProfile;
  /** Leads to where people are found. */
  onSearch: () => void;
  children: (profile: ChatProfile) => ReactNode;
}

/** Shows whom a link means as the server knows them: anybody can write a name above anybody's number. */
export default function NamedPerson({ person, onSearch, children }: Props) {
  const { id, phone, username } = person;
  const { colors } = useAppTheme();
  const userId = useUserId();
  const isNamed = id === undefined && Boolean(phone || username);
  const [found, setFound] = useState<ChatProfile | null | 'failed'>();
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (!isNamed) return undefined;
    const isMeant = (one: ChatProfile) =>
      !sameId(one.id, userId) && (phone ? samePhone(one.phone, phone) : one.username === username);
    return keepAsking(
      () => ChatApi.searchFriends(phone && trimPhoneNumber(phone), phone ? undefined : username),
      (reply) =>
        setFound(
          isSuccess(reply) ? (rowsOf<ChatProfile>(reply.users, 'id').find(isMeant) ?? null) : 'failed',
        ),
    );
  }, [isNamed, phone, username, userId, attempt]);

  if (id !== undefined) return children(person);
  if (found && found !== 'failed') return children(found);
  const again = () => {
    setFound(undefined);
    setAttempt((last) => last + 1);
  };
  const isAsking = isNamed && found === undefined;
  return (
    <DayPage title={t('Add friend')}>
      {isAsking && (
        <ActivityIndicator accessibilityLabel="Đang tìm" color={colors.primary} style={styles.busy} />
      )}
      {found === 'failed' && (
        <LoadFailed message={'Chưa tìm được người này.\nBạn thử lại sau ít phút nhé.'} onAgain={again} />
      )}
      {!isAsking && !found && (
        <Notice message="Không tìm thấy người này trên Velkor." act="Tìm bạn khác" onPress={onSearch} />
      )}
    </DayPage>
  );
}

const styles = StyleSheet.create({ busy: { marginTop: 40 } });
