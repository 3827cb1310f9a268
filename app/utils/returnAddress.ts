const BEFORE_HOST = /^([a-z]*:?\/\/+|https?:\/?)/i;

/**
 * Where a payment comes back to, as it is compared: from the host on, without a slash at the end. People type it with
 * `http://`, `https//` or nothing before it. Empty for what names no page of a host, since that would be any page.
 */
export function returnAddress(value: unknown) {
  const place = String(value).trim().replace(BEFORE_HOST, '').replace(/\/+$/, '');
  return /^[^/?#]+\/./.test(place) ? place.replace(/^[^/]+/, (host) => host.toLowerCase()) : '';
}

/** Whether an address is this return address, or begins with it. */
export function isBackAt(address: string, end: unknown) {
  const place = returnAddress(end);
  return place !== '' && returnAddress(address).startsWith(place);
}
