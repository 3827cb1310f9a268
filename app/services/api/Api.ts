import { AccountApi } from './AccountApi';
import { AuthApi } from './AuthApi';
import { CommonApi } from './CommonApi';
import { LoyaltyApi } from './LoyaltyApi';
import { MiniAppApi } from './MiniAppApi';
import { NotificationApi } from './NotificationApi';
import { PackageApi } from './PackageApi';
import { PaymentApi } from './PaymentApi';
import { ServiceApi } from './ServiceApi';
import { SubscriberApi } from './SubscriberApi';
import { TransactionApi } from './TransactionApi';
import { CallApi } from './CallApi';
import { LifestyleApi } from './LifestyleApi';

/** The groups of endpoints by name. A caller may as well take a group by itself, which loads nothing else. */
export const Api = {
  common: CommonApi,
  account: AccountApi,
  auth: AuthApi,
  package: PackageApi,
  service: ServiceApi,
  transaction: TransactionApi,
  payment: PaymentApi,
  notification: NotificationApi,
  subscriber: SubscriberApi,
  loyalty: LoyaltyApi,
  lifestyle: LifestyleApi,
  call: CallApi,
  miniApp: MiniAppApi,
};
