const person = { id: '100202', fullname: 'Huy Trần' };
const offer = { id: 1, code: 'VKT15', title: 'VKT15', price: 15000 };
const sim = { id: 1, msisdn: '84795012345', price: 550000 };

/**
 * What the check of the phone bundles hands to routes that take something: a name and its params. It opens these in
 * this order, and then every other route of the app without params.
 */
export const phoneScreens = [
  // The home's tabs
  ['DoveHomeNavigateScreen', { screen: 'DovePassportScreen' }],
  ['DoveHomeNavigateScreen', { screen: 'DoveClanScreen' }],
  ['DoveHomeNavigateScreen', { screen: 'DoveStoreScreen' }],
  ['DoveHomeNavigateScreen', { screen: 'DoveMenuScreen' }],
  ['DoveHomeNavigateScreen', { screen: 'DoveHomeScreen' }],
  // Friends
  ['DoveThreadDetailScreen', { partnerId: person.id }],
  ['DoveThreadDetailScreen', { groupId: 41 }],
  ['DialCallScreen', { callee: person, video: true }],
  ['DoveForwardScreen', { chat: { chatId: 1, type: 'text', content: 'Xin chào' } }],
  ['DoveMyEventDetailScreen', { clanEventId: 31 }],
  ['DoveEditMyEventScreen', { clanEventId: 31 }],
  ['DoveS2SRewardScreen', { type: 'PTM' }],
  // Paying
  ['DoveTopUpScreen', { card: 'scratch_card' }],
  ['DoveTopUpScreen', { card: 'bank', amount: '100000' }],
  ['DoveTopUpScreen', { card: 'auto_pay' }],
  ['DoveSearchSubscriberScreen', { screen: 'DoveSearchSubscriberScreen_step1', params: { sim } }],
  ['DoveSearchSubscriberScreen', { screen: 'DoveSearchSubscriberScreen_step2', params: {} }],
  ['DovePackageDetailScreen', { code: offer.code, register: true }],
  ['DoveStepRegisterPackageScreen', { oldPackage: offer, newPackage: offer }],
  ['DoveVerifyGiftBoxAddressScreen', { signUrl: '', transactionId: 601 }],
  ['DoveDetailTicketScreen', { transactionId: '601' }],
  // Pages
  ['DoveWebViewScreen', { title: 'Trợ giúp', html: '<p>Xin chào</p>' }],
  ['MiniApp', { link: { appId: 1, url: 'https://app.invalid' } }],
  ['DoveNotificationDetailActionSheet', { notificationId: 1 }],
  ['CommunityNotificationDetailActionSheet', { notificationId: 1 }],
  // The mascot's sheets
  ['DoveGainActionSheet', { type: 'DIEM_DANH', showWeekStatuses: true }],
  ['DoveGainActionSheet', { type: 'BOI_TINH_YEU' }],
];
