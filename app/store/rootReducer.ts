import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';
import { AccountSlice } from './account/AccountSlice';
import { ActivationSubscriberSlice } from './activation/ActivationSubscriberSlice';
import { AppSlice } from './app/AppSlice';
import { ChatSlice } from './chat/ChatSlice';
import { CommunitySlice } from './community/CommunitySlice';
import { DoveSlice } from './dove/DoveSlice';
import { EKYCSlice } from './activation/eKYCSlice';
import { keepJourneysApart, KnownSlice } from './known/KnownSlice';
import { LifestyleSlice } from './lifestyle/LifestyleSlice';
import { LoggerSlice } from './logger/LoggerSlice';
import { LoyaltySlice } from './loyalty/LoyaltySlice';
import { MiniAppSlice } from './miniApps/MiniAppSlice';
import { ModalSlice } from './overlays/ModalSlice';
import { withoutGuesses } from './known/olderStores';
import { NctSlice } from './nct/NctSlice';
import { NotificationSlice } from './notification/NotificationSlice';
import { OtpSlice } from './otp/OtpSlice';
import { PackageSlice } from './packages/PackageSlice';
import { PakoAISlice } from './pakoAI/PakoAISlice';
import { PaymentSlice } from './payment/PaymentSlice';
import { PopupSlice } from './overlays/PopupSlice';
import { QozStarSlice } from './dove/QozStarSlice';
import { withoutRisks } from './persistence/broken';
import { FORGET_ANSWERS, HEAL, REHYDRATE, type StoredState } from './persistence/rehydrate';
import { restore } from './persistence/restore';
import { after, keepUsersApart, withoutUser } from './persistence/users';
import type { RootState } from './RootState';
import { ServiceSlice } from './packages/ServiceSlice';
import { SubscriberSlice } from './subscriber/SubscriberSlice';
import { TopUpSlice } from './topup/TopUpSlice';
import { TransactionSlice } from './transaction/TransactionSlice';
import { VoIPSlice } from './calls/VoIPSlice';
import { WebRTCSlice } from './calls/WebRTCSlice';
import { WebsocketSlice } from './calls/WebsocketSlice';

const combined = combineReducers({
  app: AppSlice.reducer,
  account: AccountSlice.reducer,
  transaction: TransactionSlice.reducer,
  payment: PaymentSlice.reducer,
  modal: ModalSlice.reducer,
  packageReducer: PackageSlice.reducer,
  subscriber: SubscriberSlice.reducer,
  serviceReducer: ServiceSlice.reducer,
  activationSubscriber: ActivationSubscriberSlice.reducer,
  webRTC: WebRTCSlice.reducer,
  eKYC: EKYCSlice.reducer,
  notification: NotificationSlice.reducer,
  VoIP: VoIPSlice.reducer,
  topup: TopUpSlice.reducer,
  lifestyle: LifestyleSlice.reducer,
  loyalty: LoyaltySlice.reducer,
  otp: OtpSlice.reducer,
  chat: ChatSlice.reducer,
  websocket: WebsocketSlice.reducer,
  logger: LoggerSlice.reducer,
  miniApps: MiniAppSlice.reducer,
  qozStar: QozStarSlice.reducer,
  popup: PopupSlice.reducer,
  dove: DoveSlice.reducer,
  pakoAI: PakoAISlice.reducer,
  community: CommunitySlice.reducer,
  nct: NctSlice.reducer,
  known: KnownSlice.reducer,
});

const initial = () => combined(undefined, { type: 'start' });

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  if (!state) return combined(state, action);
  if (action.type === REHYDRATE && action.payload)
    return restore(state, withoutGuesses(action.payload as StoredState));
  if (action.type === FORGET_ANSWERS) return after(['served'], state, initial());
  if (action.type === HEAL) return restore(initial(), withoutRisks(state));
  const isLogout = AccountSlice.actions.logout.match(action);
  const next = combined(isLogout ? withoutUser(state, initial(), action.payload === 'ended') : state, action);
  return keepJourneysApart(
    state,
    keepUsersApart(state, next, initial, (clean) => combined(clean, action)),
  );
}
