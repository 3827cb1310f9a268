import { ChatSlice } from './ChatSlice';
import { appendChat, createTempThread } from './operations';

/** What changes the chat at once. Two of them are operations that tell their caller what came of it. */
export const ChatActions = { ...ChatSlice.actions, appendChat, createTempThread };
