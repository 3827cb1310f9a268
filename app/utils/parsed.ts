import { isJSONStringified } from './isJSONStringified';

/** A record or a list that servers send as JSON text, or as it is. Anything else stays what it was. */
export const parsed = (value: unknown): unknown => (isJSONStringified(value) ? JSON.parse(value) : value);
