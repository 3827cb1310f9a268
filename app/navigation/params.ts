import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { AccountParams } from '@/screens/dove/account/params';
import type { ActivationParams } from '@/screens/dove/activation/params';
import type { AddressParams } from '@/screens/dove/address/params';
import type { AssistantParams } from '@/screens/dove/assistant/params';
import type { CallParams } from '@/screens/dove/calls/params';
import type { ChatParams } from '@/screens/dove/chat/params';
import type { CommunityParams } from '@/screens/dove/community/params';
import type { ClanParams } from '@/screens/dove/clan/params';
import type { ConsentParams } from '@/screens/dove/consent/params';
import type { FAQParams } from '@/screens/dove/faq/params';
import type { HomeParams, HomeTabs } from '@/screens/dove/home/params';
import type { IdentityParams } from '@/screens/dove/identity/params';
import type { LoginParams } from '@/screens/dove/login/params';
import type { PackageParams } from '@/screens/dove/package/params';
import type { LookupParams } from '@/screens/dove/lookup/params';
import type { MiniAppParams } from '@/screens/dove/miniApps/params';
import type { MissionParams } from '@/screens/dove/mission/params';
import type { TransactionParams } from '@/screens/dove/transaction/params';
import type { PakoParams } from '@/screens/dove/pako/params';
import type { PaymentParams } from '@/screens/dove/payment/params';
import type { TopUpParams } from '@/screens/dove/topup/params';
import type { NotificationParams } from '@/screens/dove/notification/params';
import type { ReferralParams } from '@/screens/dove/referral/params';
import type { SimParams } from '@/screens/dove/sim/params';
import type { StoreParams } from '@/screens/dove/store/params';
import type { SheetParams } from '@/screens/sheets/params';
import type { UtilityParams } from '@/screens/dove/utilities/params';
import type { TestParams } from '@/stage/params';
import type { VoucherParams } from '@/screens/dove/voucher/params';
import type { WebParams } from '@/screens/dove/web/params';

/**
 * What each route takes. A feature lists its own routes in its `params.ts`, which is joined here;
 * a name leaves the list of waiting routes when its screen is built.
 */
export type RouteParams = AccountParams &
  ActivationParams &
  AddressParams &
  AssistantParams &
  CallParams &
  ChatParams &
  CommunityParams &
  ClanParams &
  ConsentParams &
  FAQParams &
  HomeParams &
  IdentityParams &
  LoginParams &
  PackageParams &
  LookupParams &
  MiniAppParams &
  MissionParams &
  PakoParams &
  PaymentParams &
  ReferralParams &
  TopUpParams &
  SheetParams &
  SimParams &
  StoreParams &
  TestParams &
  TransactionParams &
  NotificationParams &
  UtilityParams &
  VoucherParams &
  WebParams;

export type RouteName = keyof RouteParams;
export type ScreenProps<N extends RouteName> = NativeStackScreenProps<RouteParams, N>;

/** Where a move can lead: a route of the root stack or a tab of the home shell. */
export type Targets = RouteParams & HomeTabs;
export type TargetName = keyof Targets;
