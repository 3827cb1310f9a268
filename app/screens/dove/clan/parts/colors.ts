/** The dark sheets over the event's form, from top to bottom. */
export const SHEET = ['#4A36B8', '#2A1B8E'] as const;
