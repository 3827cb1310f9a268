/** "HH:mm" of a local time as the state holds it, "YYYY-MM-DD HH:mm:ss". */
export const clockOf = (time: string) => String(time).slice(11, 16);
