import type { NetworkType } from '@/platform/network/types';
import { AuthApi } from '@/services/api/AuthApi';
import { tellUntold } from '@/services/http/tellFailure';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { showNetworkError } from './showNetworkError';
import { completeLogin, NOT_IN, sessionOf } from '@/store/account/completeLogin';

const askFor: Partial<Record<NetworkType, string>> = {
  wifi: 'Bạn đang bật wifi, vui lòng chuyển sang 3G/4G/5G.',
};

/**
 * The network names the subscriber whose SIM carries the connection; the session belongs to that number,
 * whatever valid number was typed.
 */
export async function loginByMobileNetwork(network: NetworkType) {
  if (network !== 'cellular') {
    return showNetworkError(askFor[network] ?? 'Vui lòng chuyển sang 3G/4G/5G để đăng nhập.');
  }
  GlobalIndicator.show();
  const { data } = await AuthApi.getTokenLoginLTE();
  if (data?.tokenLogin) {
    const reply = await AuthApi.loginWith3G4G(data.phone, data.tokenLogin);
    const session = sessionOf(reply);
    if (session) completeLogin(session);
    else tellUntold(reply, NOT_IN);
  } else {
    showNetworkError('Bạn vui lòng bật 3G/4G của mạng di động Velkor và thử lại.');
  }
  GlobalIndicator.hide();
}
