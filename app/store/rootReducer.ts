import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';
import { AccountSlice } from './AccountSlice';
import { ActivationSubscriberSlice } from './ActivationSubscriberSlice';
import { AppSlice } from './AppSlice';
import { ChatSlice } from './ChatSlice';
import { CommunitySlice } from './CommunitySlice';
import { DoveSlice } from './DoveSlice';
import { EKYCSlice } from './eKYCSlice';
import { LifestyleSlice } from './LifestyleSlice';
import { LoggerSlice } from './LoggerSlice';
import { withoutUser } from './logoutReset';
import { LoyaltySlice } from './LoyaltySlice';
import { mendStored } from './mendStored';
import { MiniAppSlice } from './MiniAppSlice';
import { ModalSlice } from './ModalSlice';
import { NctSlice } from './NctSlice';
import { NotificationSlice } from './NotificationSlice';
import { OtpSlice } from './OtpSlice';
import { keepUsersApart } from './otherUser';
import { PackageSlice } from './PackageSlice';
import { PakoAISlice } from './PakoAISlice';
import { PaymentSlice } from './PaymentSlice';
import { PopupSlice } from './PopupSlice';
import { QozStarSlice } from './QozStarSlice';
import { REHYDRATE, type StoredState } from './rehydrate';
import type { RootState } from './RootState';
import { ServiceSlice } from './ServiceSlice';
import { SubscriberSlice } from './SubscriberSlice';
import { TopUpSlice } from './TopUpSlice';
import { TransactionSlice } from './TransactionSlice';
import { VoIPSlice } from './VoIPSlice';
import { WebRTCSlice } from './WebRTCSlice';
import { WebsocketSlice } from './WebsocketSlice';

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
});

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  const isLogout = action.type === AccountSlice.actions.logout.type;
  // The persistence lays the action's payload over the state afterwards, so it is mended in place.
  if (action.type === REHYDRATE && action.payload) {
    action.payload = mendStored(action.payload as StoredState, state);
  }
  const next = combined(state && isLogout ? withoutUser(state) : state, action);
  return state ? keepUsersApart(state, next, (clean) => combined(clean, action)) : next;
}
