import type { PageQuery } from './types';

export const pageQuery: PageQuery = (field) =>
  typeof location === 'undefined' ? null : new URLSearchParams(location.search).get(field);
