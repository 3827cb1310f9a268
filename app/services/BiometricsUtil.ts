import { biometrics } from '@/platform/biometrics';

/** Logging in with a key that the user's face or finger unlocks. What the phone refuses reaches the caller. */
export const BiometricsUtil = {
  /** The kind of the usable sensor; null without one. */
  isBiometricstSensorAvailable: () => biometrics.sensor(),
  isBiometricsKeyExist: () => biometrics.keyExists(),
  /** One pair for the app: an older one goes. Gives the new public key. */
  createBiometricsKey: () => biometrics.createKey(),
  deleteBiometricsKey: () => biometrics.deleteKey(),
  /** Null when the user gave up or wasn't recognised. */
  createBioMetricsSignature: (prompt: string, payload: string) => biometrics.sign(prompt, payload),
  /** Every other kind counts as a finger. */
  isFace: (type: string | null | undefined) => type === 'FaceID',
};
