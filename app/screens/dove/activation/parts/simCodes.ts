/** The codes that are printed on a SIM card: the serial as a barcode, number and serial together as a QR code. */
export const isSerialCode = (data: string) => data.length > 10 && data.startsWith('84');
export const isSimCode = (data: string) => data.length > 12 && data.startsWith('07');

/** Owners compare the end of the serial only. */
export const lastFour = (serial: string | number) => String(serial).slice(-4);

/** "0795000111-8984012345678901234" */
export const readSimCode = (data: string) => ({ phone: data.split('-')[0], serial: lastFour(data) });
