export { dropCachedReplies } from './replyCache';
