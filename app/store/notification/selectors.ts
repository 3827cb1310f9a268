import { useAppSelector } from '@/store/hooks';

export const useDeviceToken = () => useAppSelector(({ notification }) => notification.deviceToken);
/** The token for calls, on an iPhone. */
export const usePushKitToken = () => useAppSelector(({ notification }) => notification.pushKitToken);
