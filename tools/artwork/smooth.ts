/** Public objects shade themselves inside an outline without half-covered pixels: at its own size that has steps. */
export const smooth = (drawing: string) => drawing.replaceAll('0 0 0 127 0', '0 0 0 1 0');
