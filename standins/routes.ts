import type { Routes } from './http';

/** Every group of endpoints, in the order in which a path is looked up. */
export const routes: Routes = {};
