export const isUrl = (value: unknown) => typeof value === 'string' && value.startsWith('http');
