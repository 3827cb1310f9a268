/** The dark sheets of the referral, from top to bottom. */
export const SHEET = ['#3A46BE', '#232C92'] as const;
/** Its festive cards, from the lower left up. */
export const FESTIVE = ['#7A2BD0', '#E31D93', '#FF8A5C'] as const;
export const FESTIVE_EDGE = '#5A0F6E';
