export const zeroPad = (value: string | number, width: number) => String(value).padStart(width, '0');
