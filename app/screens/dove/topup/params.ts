export type TopUpCard = 'scratch_card' | 'bank' | 'auto_pay';

export type TopUpParams = {
  /** `card`: the tab to open. The others choose what the bank's tab starts with. */
  DoveTopUpScreen:
    | {
        card?: TopUpCard | (string & {});
        phone?: string;
        amount?: string | number;
        bank?: { id?: string | number };
        /** A number has been added to a card: the cards are asked for anew. */
        addedPhone?: string | null;
      }
    | undefined;
};
