/** The phone's own call screen, on which the app may show its calls once the user allows it. Only Android asks. */
export interface CallScreen {
  isAllowed(): Promise<boolean>;
  /** Asks the user, in the phone's settings; gives whether it is allowed then. */
  allow(): Promise<boolean>;
}
