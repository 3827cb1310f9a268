/** Missions that an invitation completes. They are named by their order, there and in what is sent. */
const FRIEND_TASKS = ['ADD_FRIENDS', 'INTRODUCE_FRIEND'];

export const isFriendTask = (actionCode: string | undefined) =>
  actionCode !== undefined && FRIEND_TASKS.includes(actionCode);
