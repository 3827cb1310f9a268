import { AccountApi } from './api/AccountApi';
import { AuthApi } from './api/AuthApi';
import { CommonApi } from './api/CommonApi';
import { LoyaltyApi } from './api/LoyaltyApi';
import { MiniAppApi } from './api/MiniAppApi';
import { NotificationApi } from './api/NotificationApi';
import { PackageApi } from './api/PackageApi';
import { PaymentApi } from './api/PaymentApi';
import { SubscriberApi } from './api/SubscriberApi';
import { TransactionApi } from './api/TransactionApi';
import { CallApi } from './CallApi';
import { LifestyleApi } from './LifestyleApi';

/** The groups of endpoints by name. A caller may as well take a group by itself, which loads nothing else. */
export const Api = {
  common: CommonApi,
  account: AccountApi,
  auth: AuthApi,
  package: PackageApi,
  transaction: TransactionApi,
  payment: PaymentApi,
  notification: NotificationApi,
  subscriber: SubscriberApi,
  loyalty: LoyaltyApi,
  lifestyle: LifestyleApi,
  call: CallApi,
  miniApp: MiniAppApi,
};
