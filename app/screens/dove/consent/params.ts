export type ConsentParams = {
  DoveConfirmDecreeScreen: undefined;
  /** `signUrl` comes from the signing screen; nothing here needs it. */
  DoveConfirmPhulucScreen: { signUrl?: string } | undefined;
};
