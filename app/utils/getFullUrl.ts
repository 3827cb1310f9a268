/** An address as it stands, or a path below `base`. */
export const getFullUrl = (path: string | null = '', base = '') =>
  /^(https?|blob)/.test(path ?? '') ? (path as string) : `${base}/${path ?? ''}`;
