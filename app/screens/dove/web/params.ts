export type WebParams = {
  DoveWebViewScreen: {
    title?: string;
    /** As the caller has it: the page is opened with the fields that are added to it. */
    url?: string;
    /** The page's content, when it has no address. */
    html?: string;
    /** Without a header: only the page itself leads out. */
    fullscreen?: boolean;
    /** The page closes when it reaches an address that begins so. */
    closeLink?: string;
    /** Runs in each page, in the place of the script that tells it about the phone. */
    injectedJavascripts?: string;
    /** The page doesn't learn who the user is. */
    anonymous?: boolean;
    /** Everything else becomes a field of the page's address. */
    [field: string]: unknown;
  };
};
