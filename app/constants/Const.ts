import { device } from '@/platform/device';
import { display } from '@/platform/display';
import { bankList } from './catalogues/bankList';
import { additionalPackageList, packageList } from './catalogues/packageList';
import { phoneList } from './catalogues/phoneList';
import { serviceList } from './catalogues/serviceList';
import { GlobalSettings } from './GlobalSettings';
import { settings } from './settings';

/** Fixed values of the whole app. Display values are those of the start: they don't follow a later rotation. */
export const Const = {
  space_0: 0,
  space_1: 1,
  space_2: 2,
  space_3: 3,
  space_4: 4,
  space_5: 5,
  space_6: 6,
  space_7: 7,
  space_8: 8,
  space_9: 9,
  space_10: 10,
  space_11: 11,
  space_12: 12,
  space_13: 13,
  space_14: 14,
  space_15: 15,
  space_16: 16,
  space_17: 17,
  space_18: 18,
  space_19: 19,
  space_20: 20,
  space_22: 22,
  space_23: 23,
  space_24: 24,
  space_25: 25,
  space_26: 26,
  space_28: 28,
  space_30: 30,
  space_32: 32,
  space_35: 35,
  space_36: 36,
  space_40: 40,
  space_44: 44,
  space_48: 48,
  space_50: 50,
  space_57: 57,
  space_60: 60,
  space_69: 69,
  space_80: 80,
  space_90: 90,
  space_100: 100,
  space_124: 124,
  space_130: 130,

  fullScreenHeight: display.screen.height,
  fullScreenWidth: display.screen.width,
  fullWindowHeight: display.window.height,
  fullWindowWidth: display.window.width,
  /** Height of the system's own navigation bar. */
  navigationBarHeight: display.screen.height - display.window.height,
  statusBarHeight: display.statusBarHeight,
  /** The height between the phone's own bars. A screen's room is this; `fullScreenHeight` is for its ground. */
  room: display.room,
  /** From the screen's top down to the phone's lower bar. */
  floor: display.statusBarHeight + display.room,
  os: device.os,

  defaultActiveOpacity: 0.7,
  headerHeight: 89,
  widthButton: 200,
  heightButton: 44,
  iconSize: 32,
  borderPage: 20,
  borderHome: 35,
  paddingPage: 20,
  startGradient: { x: 0, y: 1 },
  endGradient: { x: 1, y: 1 },

  paymentMethod: {
    VNPAY: 'VNPAY',
    MOMO: 'MOMO',
    NAPAS: 'NAPAS',
    /** International card. */
    INT_CARD: 'INT_CARD',
    /** Domestic bank card. */
    BANK_CARD: 'BANK_CARD',
  },
  /** What a one-time code is for. */
  otpPrefix: {
    smartOTP: 'smartOTP',
    OTP: 'OTP',
    OTP3G4G: 'OTP3G4G',
    forgetOTP: 'forgetOTP',
    AddPhoneOTP: 'AddPhoneOTP',
    OTPFactor2: 'OTPFactor2',
    RechargeCardOTP: 'RechargeCardOTP',
    esimOTP: 'esimOTP',
    Transfer: 'Transfer',
    voucherLoyalty: 'voucherLoyalty',
    changePhysicSim: 'changePhysicSim',
    Biometric: 'Biometric',
    deleteAccount: 'deleteAccount',
  },
  /** Kinds of usage on a bill; CVQT is international roaming. */
  billType: { Call: 1, SMS: 2, Data: 3, Service: 4, CVQT: 5, Package: 6 },
  /** Levels of a place: province, district, ward. */
  placeType: { TINH_THANH: 'TT', QUAN_HUYEN: 'QH', XA_PHUONG: 'PX' },

  /** First and last day of each sign as day/month. Capricorn runs across the end of the year. */
  zodiacSign: [
    { name: 'Aries', fromDate: '21/3', toDate: '19/4' },
    { name: 'Taurus', fromDate: '20/4', toDate: '20/5' },
    { name: 'Gemini', fromDate: '21/5', toDate: '20/6' },
    { name: 'Cancer', fromDate: '21/6', toDate: '22/7' },
    { name: 'Leo', fromDate: '23/7', toDate: '22/8' },
    { name: 'Virgo', fromDate: '23/8', toDate: '22/9' },
    { name: 'Libra', fromDate: '23/9', toDate: '22/10' },
    { name: 'Scorpio', fromDate: '23/10', toDate: '21/11' },
    { name: 'Sagittarius', fromDate: '22/11', toDate: '21/12' },
    { name: 'Capricorn', fromDate: '22/12', toDate: '19/1' },
    { name: 'Aquarius', fromDate: '20/1', toDate: '18/2' },
    { name: 'Pisces', fromDate: '19/2', toDate: '20/3' },
  ],

  themeNames: { base: 'base' },
  /** Page where friends get the app; invitations end with it. */
  downloadLink: settings.downloadLink,

  bankList,
  packageList,
  additionalPackageList,
  phoneList,
  serviceList,
};

GlobalSettings.Const = Const;

/**
 * A phone so low that words and buttons need what air and pictures have elsewhere. Ask it as rarely as you can: a page
 * that scrolls and a picture that takes what is left need no answer.
 */
export const IS_SHORT = Const.room < 700;
/** A phone so tall that pictures may be larger. */
export const IS_ROOMY = Const.room > 800;

/** Kinds of social sign-in. */
export const GAFTypes = ['FACEBOOK', 'APPLE', 'GOOGLE'];

export const ActivateSIMSteps = ['Nhập số điện thoại', 'Chụp ảnh giấy tờ', 'Xác thực chữ ký'];
export const GiftboxEkycSteps = [...ActivateSIMSteps, 'Địa chỉ giao hàng'];

/** Opens the codes of event tickets. */
export const PrivateKey = settings.ticketPrivateKey;
