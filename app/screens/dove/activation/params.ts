import type { AddressSelection } from '@/services/places';

type Id = string | number;

/** What a gift adds to the steps; activating a SIM has none of it. */
export interface GiftRun {
  /** "GiftBox": a gift's owner is checked, not a SIM's. */
  action?: string;
  /** Who delivers the gift: "URBOX" asks where to. */
  addressType?: string | null;
}

export type ActivationParams = {
  DoveActivationVerifySimScreen: { phone?: Id; serial?: Id } | undefined;
  DoveActivationEkycScreen: undefined;
  DoveActivationEkycResultScreen: (GiftRun & { id?: Id }) | undefined;
  DoveActivationInformationScreen:
    (GiftRun & { transactionId?: Id; isBackToPreviousScreen?: boolean }) | undefined;
  DoveActivationVideoCallScreen: undefined;
  /** The call with the agent who confirms the SIM's owner. */
  DoveVideoCallScreen: undefined;
  /** `bienBan`: the gift's receipt page. `visit` differs each time: see the shortcut that opens the screen. */
  DoveSignContractScreen: (GiftRun & { transactionId?: Id; bienBan?: string; visit?: string }) | undefined;
  DoveContractDetailScreen: { signUrl?: string };
  DoveContractDetailVerifyScreen: { signUrl?: string; bienBan?: string; transactionId?: Id };
  DoveVerifyGiftBoxScreen: (GiftRun & { transactionId?: Id }) | undefined;
  DoveVerifyGiftBoxAddressScreen: { signUrl: string; transactionId: Id } & Partial<AddressSelection>;
};
