import type { TouchArea } from './types';

/** Browsers know no `hitSlop`: the page (public/index.html) widens what bears this mark to 44 by 44. */
const WIDE = { dataSet: { reach: '' } };

/** A part that spares one of its sides has a neighbour there. */
export const touchArea: TouchArea = ({ hitSlop }) => (typeof hitSlop === 'number' ? WIDE : {});
