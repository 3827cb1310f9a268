import { useRef, useState } from 'react';
import type { ChatMessage } from '@/store/chat/records';
import { useForwardMessageUtil } from '@/store/chat/useForwardMessageUtil';
import { sameLogin } from '@/utils/sameLogin';
import type { ForwardTarget } from './forwardTargets';

/** So long the user can take it back (ms). */
const UNDO = 2000;

export type ForwardState = 'NotPress' | 'Sending' | 'Sent';

export const keyOfTarget = ({ type, infos }: ForwardTarget) => `${type}-${infos.id}`;

/**
 * Passes a message on to one target after the other. The screen keeps what became of each: a search takes rows away
 * and brings them back. What is due leaves also when the screen has been closed meanwhile.
 */
export function useForwarding({ type, content, metadata }: ChatMessage) {
  const forward = useForwardMessageUtil();
  const [states, setStates] = useState<Record<string, ForwardState>>({});
  const timers = useRef<Record<string, ReturnType<typeof setTimeout>>>({});

  const move = (key: string, state: ForwardState) => {
    clearTimeout(timers.current[key]);
    setStates((before) => ({ ...before, [key]: state }));
  };
  return {
    stateOf: (target: ForwardTarget) => states[keyOfTarget(target)] ?? 'NotPress',
    send(target: ForwardTarget) {
      const key = keyOfTarget(target);
      const { id } = target.infos;
      const to = target.type === 'Group' ? { groupId: id } : { userId: id };
      move(key, 'Sending');
      const isHere = sameLogin();
      timers.current[key] = setTimeout(() => {
        // Whoever has been logged out meanwhile passes nothing on, least of all in the next one's name.
        if (!isHere()) return;
        forward({ type, content, metadata, ...to });
        move(key, 'Sent');
      }, UNDO);
    },
    undo: (target: ForwardTarget) => move(keyOfTarget(target), 'NotPress'),
  };
}
