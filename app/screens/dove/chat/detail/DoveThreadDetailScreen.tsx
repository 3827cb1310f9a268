import { useEffect } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/navigation/params';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DoveChatHeader from '@/shared/components/chat/DoveChatHeader';
import MorningSheet from '@/shared/components/chat/MorningSheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import LoginFirst from '@/shared/components/lists/LoginFirst';
import AppText from '@/shared/components/text/AppText';
import { useLogged } from '@/store/account/selectors';
import { ChatActions } from '@/store/chat/actions';
import { isPending, threadOf } from '@/store/chat/conversations';
import { store } from '@/store/store';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import Conversation from './Conversation';
import { useConversation } from './useConversation';
import { useOpening, type Opening } from './useOpening';

const WORDS: Partial<Record<Opening, string>> = {
  missing: 'Người dùng hiện không tồn tại trên Velkor',
  failed: 'Chưa tải được cuộc trò chuyện.\nBạn thử lại sau ít phút nhé.',
};

/** Nothing is known of the conversation yet, or there is none. */
function Waiting({ opening, isGroup, again }: { opening: Opening; isGroup: boolean; again: () => void }) {
  const { colors, icons } = useAppTheme();
  const logged = useLogged();
  return (
    <>
      <DoveChatHeader>
        <View />
      </DoveChatHeader>
      <MorningSheet>
        <View style={styles.waiting}>
          {!logged ? (
            <LoginFirst message="Bạn cần đăng nhập để trò chuyện." />
          ) : opening === 'reading' ? null : opening === 'loading' ? (
            <ActivityIndicator size="large" color={colors.primary} />
          ) : (
            <>
              <Image source={icons.icListEmpty} resizeMode="contain" style={styles.picture} />
              <AppText center>
                {opening === 'missing' && isGroup ? 'Bạn không còn ở trong nhóm này' : WORDS[opening]}
              </AppText>
            </>
          )}
          {logged && opening === 'failed' && (
            <DoveNegativeButton title="Thử lại" width={160} onPress={again} />
          )}
        </View>
      </MorningSheet>
    </>
  );
}

/** A conversation that nobody has written in ends with its screen. */
function forget(threadId: string | number) {
  const temp = threadOf(store.getState().chat, threadId);
  if (temp?.isTemp && !temp.chats.some(isPending)) store.dispatch(ChatActions.removeThread(threadId));
}

/** A conversation with one friend or with a group. */
export default function DoveThreadDetailScreen({ navigation, route }: ScreenProps<'DoveThreadDetailScreen'>) {
  const params = route.params ?? {};
  const conversation = useConversation(params);
  const { opening, isLoaded, isCutShort, again } = useOpening(conversation);
  const { thread, isGroup } = conversation;

  // Whoever asks which conversation is open reads the route: it names the thread as soon as it has one.
  const threadId = thread?.threadId;
  const named = params.threadId;
  useEffect(() => {
    if (threadId && !sameId(threadId, named)) navigation.setParams({ threadId, partnerId: undefined });
  }, [navigation, threadId, named]);

  const tempId = thread?.isTemp ? thread.threadId : undefined;
  useEffect(() => (tempId === undefined ? undefined : () => forget(tempId)), [tempId]);

  return (
    <DoveBackground>
      {opening === 'open' ? (
        <Conversation
          key={conversation.key}
          conversation={conversation}
          isLoaded={isLoaded}
          isCutShort={isCutShort}
          params={params}
          clear={(param) => navigation.setParams({ [param]: null })}
          reload={again}
        />
      ) : (
        <Waiting opening={opening} isGroup={isGroup} again={again} />
      )}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  picture: { width: 130, height: 130 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
});
