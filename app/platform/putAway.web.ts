/** Closed before it goes, a dialog gives the focus back to what had it: whoever goes by keys is where they were. */
export function putAway(dialog: HTMLDialogElement) {
  dialog.close();
  dialog.remove();
}
