import { accountLifetimes } from '@/store/account/AccountSlice';
import { activationSubscriberLifetimes } from '@/store/activation/ActivationSubscriberSlice';
import { eKYCLifetimes } from '@/store/activation/eKYCSlice';
import { appLifetimes } from '@/store/app/AppSlice';
import { VoIPLifetimes } from '@/store/calls/VoIPSlice';
import { webRTCLifetimes } from '@/store/calls/WebRTCSlice';
import { websocketLifetimes } from '@/store/calls/WebsocketSlice';
import { chatLifetimes } from '@/store/chat/ChatSlice';
import { communityLifetimes } from '@/store/community/CommunitySlice';
import { doveLifetimes } from '@/store/dove/DoveSlice';
import { qozStarLifetimes } from '@/store/dove/QozStarSlice';
import { knownLifetimes } from '@/store/known/KnownSlice';
import { lifestyleLifetimes } from '@/store/lifestyle/LifestyleSlice';
import type { Lifetimes } from '@/store/lifetimes';
import { loggerLifetimes } from '@/store/logger/LoggerSlice';
import { loyaltyLifetimes } from '@/store/loyalty/LoyaltySlice';
import { miniAppLifetimes } from '@/store/miniApps/MiniAppSlice';
import { nctLifetimes } from '@/store/nct/NctSlice';
import { notificationLifetimes } from '@/store/notification/NotificationSlice';
import { otpLifetimes } from '@/store/otp/OtpSlice';
import { modalLifetimes } from '@/store/overlays/ModalSlice';
import { popupLifetimes } from '@/store/overlays/PopupSlice';
import { packageLifetimes } from '@/store/packages/PackageSlice';
import { serviceLifetimes } from '@/store/packages/ServiceSlice';
import { pakoAILifetimes } from '@/store/pakoAI/PakoAISlice';
import { paymentLifetimes } from '@/store/payment/PaymentSlice';
import type { RootState } from '@/store/RootState';
import { subscriberLifetimes } from '@/store/subscriber/SubscriberSlice';
import { topupLifetimes } from '@/store/topup/TopUpSlice';
import { transactionLifetimes } from '@/store/transaction/TransactionSlice';

/** What each slice says about its fields, by its place in the state. */
export const sliceLifetimes: { readonly [K in keyof RootState]: Lifetimes<RootState[K]> } = {
  app: appLifetimes,
  account: accountLifetimes,
  transaction: transactionLifetimes,
  payment: paymentLifetimes,
  modal: modalLifetimes,
  packageReducer: packageLifetimes,
  subscriber: subscriberLifetimes,
  serviceReducer: serviceLifetimes,
  activationSubscriber: activationSubscriberLifetimes,
  webRTC: webRTCLifetimes,
  eKYC: eKYCLifetimes,
  notification: notificationLifetimes,
  VoIP: VoIPLifetimes,
  topup: topupLifetimes,
  lifestyle: lifestyleLifetimes,
  loyalty: loyaltyLifetimes,
  otp: otpLifetimes,
  chat: chatLifetimes,
  websocket: websocketLifetimes,
  logger: loggerLifetimes,
  miniApps: miniAppLifetimes,
  qozStar: qozStarLifetimes,
  popup: popupLifetimes,
  dove: doveLifetimes,
  pakoAI: pakoAILifetimes,
  community: communityLifetimes,
  nct: nctLifetimes,
  known: knownLifetimes,
};
