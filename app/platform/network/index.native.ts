import {
  addNetworkStateListener,
  getNetworkStateAsync,
  NetworkStateType,
  type NetworkState,
} from 'expo-network';
import type { NetworkFacility, NetworkType } from './types';

const typeOf = ({ type, isConnected }: NetworkState): NetworkType => {
  if (isConnected === false || type === NetworkStateType.NONE) return 'none';
  if (type === NetworkStateType.WIFI) return 'wifi';
  return type === NetworkStateType.CELLULAR ? 'cellular' : 'other';
};

export const network: NetworkFacility = {
  type: async () => typeOf(await getNetworkStateAsync()),
  listen(listener) {
    void getNetworkStateAsync().then((state) => listener(typeOf(state)));
    const subscription = addNetworkStateListener((state) => listener(typeOf(state)));
    return () => subscription.remove();
  },
  allowedHeader: () => true,
};
