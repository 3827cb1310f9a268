import { useEffect } from 'react';
import { holdSocket } from './holdSocket';

/** Keeps the app's socket to the chat server for as long as the app runs. */
export default function WebsocketListener() {
  useEffect(holdSocket, []);
  return null;
}
