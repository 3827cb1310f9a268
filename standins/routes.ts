import { routes as loyalty } from './chat/loyalty';
import { routes as gifts } from './content/gifts';
import type { Routes } from './http';
import { routes as bills } from './main/bills';

/** Every group of endpoints, in the order in which a path is looked up. */
export const routes: Routes = {
  ...bills,
  ...gifts,
  ...loyalty,
};
