/** The handle of a user with a social account: callers pass the user name. */
export const formatGAFVelkorNickname = (value: string) => `qoz.id ${value}`;
