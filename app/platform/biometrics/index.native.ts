import {
  BiometricStrength,
  createKeys,
  deleteKeys,
  isSensorAvailable,
  signWithOptions,
  validateKeyIntegrity,
} from '@sbaiahmed1/react-native-biometrics';
import type { Biometrics, BiometryType } from './types';

const KNOWN: unknown[] = ['FaceID', 'TouchID', 'Biometrics'];

export const biometrics: Biometrics = {
  async sensor() {
    const { available, biometryType } = await isSensorAvailable();
    return available && KNOWN.includes(biometryType) ? (biometryType as BiometryType) : null;
  },
  keyExists: async () => (await validateKeyIntegrity()).keyExists,
  // Bound to the faces and fingers of this moment: one that is enrolled later doesn't open it.
  createKey: async () => (await createKeys(undefined, 'rsa2048', BiometricStrength.Strong)).publicKey,
  deleteKey: async () => (await deleteKeys()).success,
  async sign(promptTitle, data) {
    const { success, signature } = await signWithOptions({ data, promptTitle, disableDeviceFallback: true });
    return (success && signature) || null;
  },
};
