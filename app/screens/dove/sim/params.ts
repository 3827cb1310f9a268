import type { AddressSelection } from '@/services/places';
import type { SubscriberNumber } from '@/store/subscriber/SubscriberSlice';

type Id = string | number;
export type SimParams = {
  /** Buying a number. */
  DoveSearchSubscriberScreen:
    | {
        /** Who sent the buyer here: "rudivo" for the partner, who gets them back. */
        from?: string;
        /** A number to buy at once. */
        msisdn?: string;
        /** One to select among those on offer. */
        sim?: Partial<SubscriberNumber> | null;
      }
    | undefined;
};

/** The steps of the purchase, which lie within its screen. Pickers give their answer to the step that opened them. */
export type SimSteps = {
  DoveSearchSubscriberScreen_step0: SimParams['DoveSearchSubscriberScreen'];
  DoveSearchSubscriberScreen_step1:
    | {
        sim?: SubscriberNumber;
        chosenPackageId?: Id | null;
        chosenServiceId?: Id | null;
      }
    | undefined;
  DoveSearchSubscriberScreen_step2: Partial<AddressSelection> | undefined;
};
