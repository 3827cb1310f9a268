/** A text without its accents, for searching: "Đường Nguyễn Huệ" becomes "Duong Nguyen Hue". */
export const nonAccentVietnamese = (value: unknown): string =>
  (value === undefined || value === null ? '' : String(value))
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u02c6]/g, '')
    .replace(/Đ/g, 'D')
    .replace(/đ/g, 'd');
