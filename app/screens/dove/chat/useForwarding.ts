import { useRef, useState } from 'react';
import type { ChatMessage } from '@/store/chat/records';
import { useForwardMessageUtil } from '@/store/chat/useForwardMessageUtil';
import { elapsed } from '@/utils/elapsed';
import { sameLogin } from '@/utils/sameLogin';
import type { ForwardTarget } from './forwardTargets';

/** So long the user can take it back (ms). */
const UNDO = 2000;
/** A tap that follows sooner (ms) is the impatient second one of the same wish: the button has changed under the finger. */
const IMPATIENT = 300;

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
  const pressedAt = useRef<Record<string, number>>({});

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
      pressedAt.current[key] = elapsed();
      const isHere = sameLogin();
      timers.current[key] = setTimeout(() => {
        // Whoever has been logged out meanwhile passes nothing on, least of all in the next one's name.
        if (!isHere()) return;
        forward({ type, content, metadata, ...to });
        move(key, 'Sent');
      }, UNDO);
    },
    undo(target: ForwardTarget) {
      const key = keyOfTarget(target);
      if (elapsed() - pressedAt.current[key] >= IMPATIENT) move(key, 'NotPress');
    },
  };
}
