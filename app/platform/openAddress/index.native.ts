import { Linking } from 'react-native';
import type { OpenAddress } from './types';

export const openAddress: OpenAddress = (address) => void Linking.openURL(address).catch(() => {});
