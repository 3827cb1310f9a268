/** Face recognition, a finger, or what an Android phone calls biometrics. */
export type BiometryType = 'FaceID' | 'TouchID' | 'Biometrics';

/** A key pair that only the user's face or finger unlocks. The private key never leaves the phone's key store. */
export interface Biometrics {
  /** The usable sensor; null without one. */
  sensor(): Promise<BiometryType | null>;
  keyExists(): Promise<boolean>;
  /** Gives the new public key, base64 text. An older key goes. */
  createKey(): Promise<string>;
  deleteKey(): Promise<boolean>;
  /** Null when the user gave up or wasn't recognised. */
  sign(prompt: string, payload: string): Promise<string | null>;
}
