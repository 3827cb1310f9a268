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
    let last: string | undefined;
    // Android also reports each change of the signal's strength: whoever tries again with the line would never rest.
    const tell = (state: NetworkState) => {
      const now = `${typeOf(state)} ${state.isInternetReachable}`;
      if (now === last) return;
      last = now;
      listener(typeOf(state));
    };
    const subscription = addNetworkStateListener(tell);
    let isOver = false;
    void getNetworkStateAsync().then((state) => {
      // A report that was faster is newer.
      if (!isOver && last === undefined) tell(state);
    });
    return () => {
      isOver = true;
      subscription.remove();
    };
  },
  allowedHeader: () => true,
};
