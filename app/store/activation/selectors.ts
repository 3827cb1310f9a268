import type { ActivationSubscriberState, EkycLocalFiles, EkycOcrInfo } from './ActivationSubscriberSlice';
import type { EKYCState } from './eKYCSlice';
import { useAppSelector } from '@/store/hooks';

const useField = <K extends keyof ActivationSubscriberState>(key: K) =>
  useAppSelector(({ activationSubscriber }) => activationSubscriber[key]);

export const useLocaFile = () => useField('localFile');
export const useActivationPhone = () => useField('phone');
export const useActicationSerialSim = () => useField('serialSim');
export const useActivationEkycInfo = () => useField('ekycInfo');
const NOTHING = {};
/** The same, but only if it was made for this SIM or gift: see `forSim` and `forGift`. */
export const useIdentityFor = (what: string) =>
  useAppSelector(({ activationSubscriber: { ekycFor, ekycInfo } }): EkycOcrInfo =>
    ekycFor === what ? ekycInfo : NOTHING,
  );
export const useFilesFor = (what: string) =>
  useAppSelector(({ activationSubscriber: { ekycFor, localFile } }): EkycLocalFiles =>
    ekycFor === what ? localFile : NOTHING,
  );
export const useActivationSubscriberInfo = () => useField('subscriberInfo');
/** Nothing until the order-code check has answered. */
export const useActivationOrdercode = (): string | undefined => useField('subscriberInfo')?.data?.orderCode;
/** Nothing until an agent's call has been asked for. */
export const useActivationCallId = () => useField('callInfo')?.data?.id;
export const useActivationRTCConfig = () => useField('rtcConfig');
export const useActivationEmail = () => useField('email');
export const useContactPhone = () => useField('contactPhone');

const useAccountField = <K extends keyof EKYCState>(key: K) => useAppSelector(({ eKYC }) => eKYC[key]);

/** The same of the account's own check. */
export const useEKYCInfo = () => useAccountField('ekycInfo');
export const useEKYCLocaFile = () => useAccountField('localFile');
export const useEKYCServerFile = () => useAccountField('serverFile');
export const useEKYCSignature = () => useAccountField('signature');
export const useEKYCSignatureUrl = () => useAccountField('signatureUrl');
