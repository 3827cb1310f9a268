import { t } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import type { PermissionState } from '@/platform/permissions/types';
import { AppActions } from '@/store/app/AppSlice';
import { appBridge } from './appBridge';

/** Contacts that were released in part are as good. */
export const isReleased = (state: PermissionState) => state === 'granted' || state === 'limited';

/** The phone's own alert: it can only be left by its button, which leads on to the phone's question. */
const explain = () =>
  new Promise<void>((done) =>
    showAlert(t('Contacts'), t('request_contact_access'), [{ text: t('Continue'), onPress: done }], {
      cancelable: false,
    }),
  );

async function ask(): Promise<PermissionState> {
  const { store } = appBridge;
  const state = await permissions.check('contacts');
  if (state !== 'denied') return state;
  if (device.os === 'android' && !store?.getState().app.isContactsExplained) {
    await explain();
    store?.dispatch(AppActions.updateState({ isContactsExplained: true }));
  }
  return permissions.request('contacts');
}

let asking: Promise<PermissionState> | undefined;

/**
 * Asks for the phone's contacts, once for all who wait. An iPhone's question says what becomes of them. An Android
 * phone's doesn't: there the app says it before the first one, and never again.
 */
export const askForContacts = () => (asking ??= ask().finally(() => (asking = undefined)));
