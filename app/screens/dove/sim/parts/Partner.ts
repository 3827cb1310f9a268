import { createContext } from 'react';

/** Who sent the buyer, for all steps of the purchase: "rudivo" for the partner, who gets them back. */
export const Partner = createContext<string | undefined>(undefined);
