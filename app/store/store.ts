import { configureStore } from '@reduxjs/toolkit';
import { oneTab } from '@/platform/oneTab';
import { appBridge } from '@/services/appBridge';
import { endRenewals } from '@/services/http/HttpClient';
import { AccountActions } from './account/AccountSlice';
import { followSession } from './account/followSession';
import { forgetLateReplies } from './forgetLateReplies';
import { LoyaltyAction } from './loyalty/LoyaltySlice';
import { makePersistor } from './persistence/persistence';
import { rootReducer } from './rootReducer';

/** The one store. Records with functions or dates may be held, so the checks for plain values are off. */
export const store = configureStore({
  reducer: rootReducer,
  middleware: (standard) =>
    standard({ serializableCheck: false, immutableCheck: false }).concat(forgetLateReplies),
  devTools: false,
});

followSession(store);
export const persistor = makePersistor(store);

oneTab.onLeave(async () => {
  // The friend on the other side needn't wait until the line is given up.
  const { callId, callStatus } = store.getState().webRTC;
  if (callId !== null || callStatus) (await import('@/services/calls/WebRTCWSUtil')).default.clean();
  // The server takes a key only once: the next start needs the one that a renewal on its way brings.
  await endRenewals();
  await persistor.flush();
});

Object.assign(appBridge, { store, persistor, AccountActions, LoyaltyAction });
