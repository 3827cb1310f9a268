export type FAQParams = { DoveFAQ: undefined };
