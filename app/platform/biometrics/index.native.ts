import {
  BiometricStrength,
  createKeys,
  deleteKeys,
  getKeyAttributes,
  isSensorAvailable,
  signWithOptions,
} from '@sbaiahmed1/react-native-biometrics';
import { device } from '../device';
import type { Biometrics, BiometryType } from './types';

const KNOWN: unknown[] = ['FaceID', 'TouchID', 'Biometrics'];

export const biometrics: Biometrics = {
  async sensor() {
    const { available, biometryType, biometricStrength } = await isSensorAvailable();
    // Some Android phones know their owner by a mere picture, which opens no key.
    const isStrong = device.os === 'ios' || biometricStrength === 'strong';
    return available && isStrong && KNOWN.includes(biometryType) ? (biometryType as BiometryType) : null;
  },
  // Whatever tests the key itself asks for the user's face or finger.
  keyExists: async () => (await getKeyAttributes()).exists,
  // Bound to the faces and fingers of this moment: one that is enrolled later doesn't open it.
  createKey: async () => (await createKeys(undefined, 'rsa2048', BiometricStrength.Strong)).publicKey,
  deleteKey: async () => (await deleteKeys()).success,
  async sign(promptTitle, data) {
    const { success, signature } = await signWithOptions({ data, promptTitle, disableDeviceFallback: true });
    return (success && signature) || null;
  },
};
