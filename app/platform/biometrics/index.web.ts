import { showAlert } from '../alert';
import { device } from '../device';
import { entries } from '../storage/entries';
import type { Biometrics } from './types';

const KEY = 'biometric-key';
const SCHEME = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' };

const base64 = (bytes: ArrayBuffer) => btoa(String.fromCharCode(...new Uint8Array(bytes)));

/** The browser has no sensor that an app could ask: a card to confirm plays the face or the finger. */
const recognised = (prompt: string) =>
  new Promise<boolean>((answer) => {
    const buttons = [
      { text: 'Huỷ', onPress: () => answer(false) },
      { text: 'Xác nhận', onPress: () => answer(true) },
    ];
    showAlert(device.os === 'ios' ? 'Face ID' : 'Vân tay', prompt, buttons, { cancelable: false });
  });

export const biometrics: Biometrics = {
  sensor: async () => (crypto.subtle ? (device.os === 'ios' ? 'FaceID' : 'Biometrics') : null),
  keyExists: async () => Boolean(await entries.get(KEY)),
  async createKey() {
    const keys = await crypto.subtle.generateKey(
      { ...SCHEME, modulusLength: 2048, publicExponent: new Uint8Array([1, 0, 1]) },
      false,
      ['sign', 'verify'],
    );
    await entries.set(KEY, keys.privateKey);
    return base64(await crypto.subtle.exportKey('spki', keys.publicKey));
  },
  async deleteKey() {
    await entries.remove(KEY);
    return true;
  },
  async sign(prompt, payload) {
    const key = await entries.get<CryptoKey>(KEY);
    if (!key || !(await recognised(prompt))) return null;
    return base64(await crypto.subtle.sign(SCHEME.name, key, new TextEncoder().encode(payload)));
  },
};
