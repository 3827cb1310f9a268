import { withDialogs } from '@/services/withDialogs';
import { readSwitch } from '@/store/app/readConfig';
import type { SwitchName } from '@/store/app/switches';
import { whenKnown } from '@/store/known/whenKnown';

/**
 * Opens what the people who run the service may have switched off, or says so where it was tapped. Before that it makes
 * sure: a first start has no settings yet, and stored ones may be old.
 */
export async function whenOn(name: SwitchName, open: () => unknown) {
  if (!readSwitch(name)) {
    const { fetchConfig } = await import('@/store/app/operations');
    if (!(await whenKnown(fetchConfig))) return;
  }
  if (readSwitch(name)) open();
  else withDialogs(({ dialogs }) => dialogs.showDoveFeatureUnavailableDialog());
}
