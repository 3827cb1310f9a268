import type { Dayjs } from 'dayjs';
import { device } from '@/platform/device';
import type { EventProperties } from '@/platform/analytics/types';
import type { SimOrder } from '@/services/api/SubscriberApi';
import type { RootState } from '@/store/RootState';
import { selectVelkorUser } from '@/store/account/selectors';
import { isValidNumber } from '@/utils/isValidNumber';
import { maskNonWhitespace } from '@/utils/maskNonWhitespace';
import { personName } from '@/utils/personName';
import { readDate } from '@/utils/readDate';
import { readDayFirst } from '@/utils/readDayFirst';
import { serverNow } from '@/utils/serverTime';
import { vietnamMoment } from '@/utils/vietnamTime';

const PAID = 2;
const MAIN_PROFILE = 1;

const asDate = (time: Dayjs | null | undefined) => time?.toDate();

/** "YYYYMMDDHHmmss", as the number shop writes it. */
const orderTime = (order: SimOrder | undefined) => {
  const time = /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/.exec(order?.genDate ?? '');
  if (!time) return undefined;
  const [, year, month, day, hour, minute, second] = time.map(Number);
  return vietnamMoment(year, month - 1, day, hour, minute, second);
};

interface Registered {
  packageCode: string;
  expireTime?: string;
}

/** The package that carries the number, and what the user added to it. */
function packagesOf({ app, account }: RootState) {
  const toppings = new Set(
    (app.packageList ?? [])
      .flat()
      .filter((pack) => pack?.type_name === 'Topping')
      .map(({ code }) => code),
  );
  const registered: Registered[] = account.registeredPackages ?? [];
  return {
    foundation: registered.find(({ packageCode }) => !toppings.has(packageCode)),
    addOns: registered.filter(({ packageCode }) => toppings.has(packageCode)),
  };
}

const genderOf = (text: unknown) => (text ? (text === 'Nam' ? 'M' : 'F') : '');

/** What the analytics service knows of a user. Of the name only its shape leaves the phone. */
export function cleverTapUserProfile(state: RootState, orders: SimOrder[]): EventProperties {
  const { account, app, community, dove, loyalty } = state;
  const { userId, nickname, name, avatar, subscriberInfo } = account.userInfo;
  const { foundation, addOns } = packagesOf(state);
  const balance = account.profile?.find(({ type }) => Number(type) === MAIN_PROFILE)?.balance;
  const school = community.myCommunity?.VELKOR_COMMUNITY_SCHOOL;
  const mood = dove.userMissions?.find(
    ({ V2_DOVE_MISSION }) => V2_DOVE_MISSION?.missionAction === 'CHECK_MOOD',
  );
  return {
    Identity: userId,
    userId: selectVelkorUser(state) ? null : userId,
    Gender: genderOf(subscriberInfo?.genderText),
    Name: maskNonWhitespace(personName(nickname, name)),
    Birthday: asDate(readDate(dove.pako?.DOB)) ?? null,
    City: subscriberInfo?.clevertap_city,
    District: subscriberInfo?.clevertap_district,
    Ward: subscriberInfo?.clevertap_ward,
    RegistrationDate: asDate(readDayFirst(subscriberInfo?.startDateTime?.split(' ')[0])),
    LoginAppDate: subscriberInfo?.clevertap_loginAppDate,
    ProfileImage: avatar || undefined,
    AppVersion: `${device.appVersion}.${device.buildNumber}`,
    Platform: device.os,
    'MSG-Email': true,
    'MSG-push': true,
    'MSG-sms': true,
    NumberOfOrders: orders.length,
    NumberOfSuccessOrders: orders.filter(({ paymentStatus }) => Number(paymentStatus) === PAID).length,
    TotalRevenue: 0,
    FirstOrderDate: orderTime(orders[0]),
    RecentOrderDate: orderTime(orders.at(-1)),
    LoyaltyLevel: loyalty.currentLevel?.name,
    ZorbitTotal: loyalty.myLoyalty?.lifetimePoint,
    CurrentZorbit: loyalty.myLoyalty?.point,
    'Preferred language': app.language === 'vi' ? 'Tiếng Việt' : 'English',
    'Account Balance': isValidNumber(balance) ? Number(balance) : undefined,
    ExpiredFoundationPackage: asDate(readDayFirst(foundation?.expireTime)),
    CurrentFoundationPackage: foundation?.packageCode,
    'Recent Open Date': new Date(serverNow()),
    'BTS Community': school?.name ?? '',
    'BTS Personal Point': community.myCommunity?.point ?? 0,
    'BTS Community Point': school?.point ?? 0,
    'Pako Current Streak (day)': mood?.streak ?? 0,
    'Coin Total': Number(dove.pako?.lifetimeCoin) || 0,
    ...Object.fromEntries(
      addOns.flatMap(({ packageCode, expireTime }, at) => [
        [`AddonPackage${at + 1}`, packageCode],
        [`ExpiredAddOn${at + 1}`, asDate(readDayFirst(expireTime))],
      ]),
    ),
  };
}
