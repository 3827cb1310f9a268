import { useEffect } from 'react';
import { runSocket } from './runSocket';

/** Keeps the app's socket to the chat server for as long as the app runs. */
export default function WebsocketListener() {
  useEffect(runSocket, []);
  return null;
}
