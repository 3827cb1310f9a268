import type { PageQuery } from './types';

export const pageQuery: PageQuery = () => null;
