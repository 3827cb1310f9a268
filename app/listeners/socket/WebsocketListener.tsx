import { useEffect } from 'react';
import { useAppSelector } from '@/store/hooks';
import { holdSocket } from './holdSocket';
import { leaveToOtherPhone } from './leaveToOtherPhone';

/** Keeps the app's socket to the chat server for as long as the app runs, or until the account goes elsewhere. */
export default function WebsocketListener() {
  useEffect(holdSocket, []);
  const isElsewhere = useAppSelector(({ account }) => account.isElsewhere);
  useEffect(() => (isElsewhere ? leaveToOtherPhone() : undefined), [isElsewhere]);
  return null;
}
