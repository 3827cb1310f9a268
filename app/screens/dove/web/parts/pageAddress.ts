import { withFields } from '@/navigation/links/readLink';
import { privately } from '@/platform/privately';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import type { WebParams } from '../params';

export interface Visitor {
  name?: string | null;
  phone?: string | null;
  device?: string | null;
}

const asField = (value: unknown): string | string[] | null => {
  if (value === undefined || value === null || value === '') return null;
  if (Array.isArray(value) && value.every((one) => typeof one !== 'object')) return value.map(String);
  return typeof value === 'object' ? JSON.stringify(value) : String(value as string | number | boolean);
};

/** What the screen itself needs; the page learns of everything else. */
const OWN = ['title', 'url', 'html', 'fullscreen', 'closeLink', 'injectedJavascripts', 'anonymous'];

/** The address that is opened: the given one, who visits, and what else the caller wants the page to know. */
export function pageAddress(params: WebParams['DoveWebViewScreen'], { name, phone, device }: Visitor) {
  const { url, anonymous } = params;
  if (!url) return null;
  const visitor = anonymous
    ? {}
    : { fullname: name, phone: phone && padStartPhoneNumber(phone), uuid: device };
  const fields: Record<string, string | string[]> = {};
  for (const [key, value] of Object.entries({ ...visitor, ...params })) {
    const field = OWN.includes(key) ? null : asField(value);
    if (field !== null) fields[key] = field;
  }
  // Phones let plain HTTP through to one host, where whoever runs the Wi-Fi could answer in our name.
  return privately(withFields(url, fields));
}

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return null;
  }
};
const fieldOf = (address: string) => new URLSearchParams(/\?([^#]*)/.exec(address)?.[1]).get('deepLink');

/** The link that a page leaves in its address for the app to follow. Some pages encode the whole address once more. */
export function deepLinkIn(address: string) {
  const whole = decoded(address);
  if (whole === null) return null;
  const link = fieldOf(address) || fieldOf(whole);
  return link && /^\w+%3A/i.test(link) ? decoded(link) : link;
}
