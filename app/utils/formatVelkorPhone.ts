/** The handle of a subscriber: callers pass the formatted number. */
export const formatVelkorPhone = (value: string) => `qoz.id ${value}`;
