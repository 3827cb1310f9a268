import type { ActivationSubscriberState } from './ActivationSubscriberSlice';
import { useAppSelector } from '@/store/hooks';

const useField = <K extends keyof ActivationSubscriberState>(key: K) =>
  useAppSelector(({ activationSubscriber }) => activationSubscriber[key]);

export const useLocaFile = () => useField('localFile');
export const useActivationPhone = () => useField('phone');
export const useActicationSerialSim = () => useField('serialSim');
export const useActivationEkycInfo = () => useField('ekycInfo');
export const useActivationSubscriberInfo = () => useField('subscriberInfo');
/** Nothing until the order-code check has answered. */
export const useActivationOrdercode = (): string | undefined => useField('subscriberInfo')?.data?.orderCode;
export const useActivationEmail = () => useField('email');
export const useContactPhone = () => useField('contactPhone');
