/** On a wide window the app's page stands in another one of the same address: loading that anew repeats nothing either. */
export function replaceAddress(address: string | URL) {
  for (const page of [window, window.frameElement?.ownerDocument.defaultView])
    page?.history.replaceState(page.history.state, '', address);
}
