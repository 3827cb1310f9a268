import { configureStore } from '@reduxjs/toolkit';
import { appBridge } from '@/services/appBridge';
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

Object.assign(appBridge, { store, persistor, AccountActions, LoyaltyAction });
