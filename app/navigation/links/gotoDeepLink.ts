import { appBridge } from '@/services/appBridge';
import { fromOutside } from '../moves';
import { gotoOriginalDeepLink } from './classicLinks';
import { gotoDoveDeepLink } from './gamifiedLinks';
import type { LinkWriter } from './readLink';

/** Follows a link of the app, of its web address, or any other. What servers send as one may be no text. */
export function gotoDeepLink(address: string | null | undefined, writer: LinkWriter = 'ours') {
  if (!address || typeof address !== 'string') return;
  const gamified = appBridge.store?.getState().app.isDoveVersion;
  fromOutside(() => (gamified ? gotoDoveDeepLink : gotoOriginalDeepLink)(address, writer));
}
