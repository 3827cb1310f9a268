import { t } from '@/i18n/i18n';
import type { TextReader } from '@/platform/network/streamHttp';
import { chatGPTAction } from '@/services/api/chatGPTAction';
import type { APIResponseDialogPayload } from '@/services/http/APIResponseDialogPayload';
import { withDialogs } from '@/services/withDialogs';
import { generateId } from '@/utils/generateId';
import { store } from '../store';
import { ChatActions } from './actions';
import { currentTurn, type Turn } from './currentTurn';

/** How the server says that it won't answer, or that it has. */
interface Status {
  result: string;
  reason?: string;
  dialog?: APIResponseDialogPayload;
}

/** A record that names its result; an answer may look like JSON, too. */
function statusIn(piece: string): Status | null {
  try {
    const read = JSON.parse(piece) as Partial<Status> | null;
    return read && !Array.isArray(read) && typeof read.result === 'string' ? (read as Status) : null;
  } catch {
    return null;
  }
}

/** Everything that a refusal says. */
async function readWhole(reader: TextReader) {
  let text = '';
  for (let piece = await reader.read(); !piece.done; piece = await reader.read()) text += piece.value ?? '';
  return text;
}

const isFine = ({ status }: TextReader) => status >= 200 && status < 300;

const LOST: Status = { result: 'failed', reason: '' };

/** Reads the answer to its end. Null when it has come whole, else why it hasn't. */
async function listen(prompt: string, own: Turn, isMine: () => boolean, onPiece: () => void) {
  const reader = await chatGPTAction(prompt);
  if (!('read' in reader)) return LOST;
  if (!isFine(reader)) return statusIn(await readWhole(reader)) ?? LOST;
  for (;;) {
    const { done, value = '' } = await reader.read();
    if (!isMine()) {
      reader.cancel();
      return null;
    }
    if (done) return own.text ? null : LOST;
    own.state = 'loading';
    store.dispatch(ChatActions.setChatGPTState('loading'));
    const status = statusIn(value);
    if (status) {
      reader.cancel();
      return status.result === 'success' && own.text ? null : status;
    }
    own.text += value;
    currentTurn.tell();
    onPiece();
  }
}

const explain = ({ reason, dialog }: Status) =>
  withDialogs(({ dialogs }) => {
    if (dialog) dialogs?.showDoveAPIResponseDialog(dialog);
    else
      dialogs?.showDoveResponseDialog({
        type: 'failed',
        title: 'Oops!',
        messageText: reason || t('network_error'),
      });
  });

/**
 * Asks the older assistant. The answer is taken down wherever the user is by then, but for nobody else than the one who
 * has asked.
 */
export async function askAssistant(prompt: string, onPiece: () => void) {
  if (currentTurn.get()) return;
  const own = currentTurn.begin();
  const isMine = () => currentTurn.get() === own;
  const tempChatId = generateId(12);
  const myUserId = store.getState().account.userInfo?.userId ?? null;
  store.dispatch(ChatActions.appendChatGPTChat({ message: prompt, myUserId }));
  const problem = await listen(prompt, own, isMine, onPiece).catch(() => LOST);
  const isStillMine = isMine();
  currentTurn.end(own);
  if (!isStillMine) return;
  if (problem) {
    store.dispatch(ChatActions.setChatGPTState('idle'));
    explain(problem);
  } else {
    // First read, then answered: who has left finds it unread.
    store.dispatch(ChatActions.readChatGPT());
    store.dispatch(ChatActions.appendChatGPTChat({ message: own.text, tempChatId, state: 'idle' }));
  }
}

/** The user sees the conversation: it is read, and a running answer goes on. */
export function openAssistant() {
  store.dispatch(ChatActions.readChatGPT());
  const turn = currentTurn.get();
  if (turn) store.dispatch(ChatActions.setChatGPTState(turn.state));
}
