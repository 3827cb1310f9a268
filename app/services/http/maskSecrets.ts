const SECRET = new Set([
  'apisecret',
  'apiSecret',
  'password',
  'old_password',
  'refreshKey',
  'refresh_key',
  'refreshToken',
  'token',
  'gafToken',
  'tokenLogin',
  'token_login',
  'token_otp',
  'tokenOtp',
  'otp',
  'hashed',
]);
const MASK = '••••••';

/** The JSON text of a value without any credential, however deep it lies, also in texts that are JSON themselves. */
export const maskSecrets = (value: unknown): string =>
  JSON.stringify(value, (key, field: unknown) => {
    if (SECRET.has(key) && field) return MASK;
    if (typeof field !== 'string' || !/^\s*[[{]/.test(field)) return field;
    try {
      return maskSecrets(JSON.parse(field));
    } catch {
      return field;
    }
  }) ?? '';
