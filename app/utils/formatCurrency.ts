import { isValidNumber } from './isValidNumber';

/** Money in đồng, "2.500.000 đ". The sign is left to the caller. */
export function formatCurrency(value: unknown, noSuffix = false): string | number {
  if (!isValidNumber(value)) return 0;
  const whole = String(Math.round(Math.abs(Number(value))));
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, '.');
  return noSuffix ? grouped : `${grouped} đ`;
}
