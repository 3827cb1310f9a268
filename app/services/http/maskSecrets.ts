const NAMES = [
  'apisecret',
  'password',
  'old_password',
  'refreshKey',
  'refresh_key',
  'refreshToken',
  'token',
  'verifyToken',
  'access_token',
  'gafToken',
  'tokenLogin',
  'token_login',
  'token_otp',
  'tokenOtp',
  'otp',
  'hashed',
];
const SECRET = new Set(NAMES.map((name) => name.toLowerCase()));
/** Addresses and form bodies: `refresh_key=...`, also when the address stands in another one's query. */
const FIELD = new RegExp(`((?:^|[?&\\s]|%3F|%26)(?:${NAMES.join('|')})(?:=|%3D))(?:(?!%26)[^&#\\s"])+`, 'gi');
/** Their replies are one token and nothing else. */
const TOKEN_REPLIES = /\/auth\/verifyotpfactor2$/i;
const MASK = '••••••';

/** A text without any credential: one that is JSON itself is masked inside. */
export function maskText(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return maskSecrets(JSON.parse(text));
    } catch {
      // No JSON after all
    }
  }
  return text.includes('=') || /%3D/i.test(text) ? text.replace(FIELD, `$1${MASK}`) : text;
}

/** The JSON text of a value without any credential, however deep it lies. */
export const maskSecrets = (value: unknown): string =>
  JSON.stringify(value, (key, field: unknown) => {
    if (SECRET.has(key.toLowerCase()) && field) return MASK;
    return typeof field === 'string' ? maskText(field) : field;
  }) ?? '';

/** The same of a server's reply. */
export const maskReply = (url: string, reply: unknown): string =>
  maskSecrets(
    TOKEN_REPLIES.test(url) && typeof (reply as { data?: unknown } | null)?.data === 'string'
      ? { ...(reply as object), data: MASK }
      : reply,
  );
