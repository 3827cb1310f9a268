/** A field of the browser page's address, such as "ios" of `?os=ios`. Phones have no page: null. */
export type PageQuery = (field: string) => string | null;
