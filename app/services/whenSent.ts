import { groupOf, kindOf, partnerOf } from '@/store/chat/conversations';
import { messageWords } from '@/store/chat/messageWords';
import { unsentIn } from '@/store/persistence/messages';
import type { RootState } from '@/store/RootState';
import { personName } from '@/utils/personName';
import { appBridge } from './appBridge';
import { withDialogs } from './withDialogs';

const SHOWN = 3;
/** So much of a message tells which one it is. */
const LENGTH = 40;
const beginning = (text: string) => (text.length > LENGTH ? `${text.slice(0, LENGTH).trimEnd()}…` : text);

/** What a logout would take with it, each in a line. */
function unsentWords({ chat, account }: RootState): string[] {
  const nameOfGroup = (id: string | number) => groupOf(chat, id)?.name || 'Nhóm';
  const messages = unsentIn(chat).map(({ chat: message, head }) => {
    const partner = 'groupId' in head ? undefined : partnerOf(head as never, account.userInfo.userId);
    const to =
      'groupId' in head ? nameOfGroup(head.groupId) : personName(partner?.nickname, partner?.fullname);
    return `${to || 'Bạn bè'}: ${beginning(messageWords[kindOf(message)].short(message))}`;
  });
  const changes = chat.groupChanges.map(({ groupId }) => `${nameOfGroup(groupId)}: thay đổi thành viên`);
  return [...messages, ...changes];
}

interface Leaving {
  /** The question when nothing waits. */
  ask?: () => void;
  /** Comes before what would be lost. */
  warning?: string;
  /** On the button that goes on all the same. */
  goOn?: string;
}

/** Whoever logs out while something of theirs hasn't reached the server reads what they would lose, and may stay. */
export function whenSent(
  leave: () => void,
  { ask = leave, warning = 'Đăng xuất bây giờ thì bạn sẽ mất:', goOn = 'Vẫn đăng xuất' }: Leaving = {},
) {
  const { store } = appBridge;
  const words = store ? unsentWords(store.getState()) : [];
  if (!words.length) return ask();
  const more = words.length - SHOWN;
  withDialogs(({ dialogs }) =>
    dialogs.showDoveConfirmDialog({
      title: 'Còn tin nhắn chưa gửi được',
      message: [`${warning}\n`, ...words.slice(0, SHOWN), ...(more > 0 ? [`và ${more} tin khác`] : [])].join(
        '\n',
      ),
      options: [
        { title: 'Ở lại chờ gửi', type: 'default' },
        { title: goOn, type: 'cancel', onPress: leave },
      ],
    }),
  );
  return undefined;
}
