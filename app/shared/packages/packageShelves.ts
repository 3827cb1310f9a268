import type { Package } from '@/services/api/PackageApi';

const MOST = 3;
const MORE = { key: '', value: '.'.repeat(19) };
const TOPPING = 'Topping';

/** A copy whose further lines fit on a card; the stored package stays whole. */
export function trimPackage<P extends Package>(offer: P): P {
  const lines = offer.promotionAddtional;
  if (!Array.isArray(lines) || lines.length <= MOST) return offer;
  return { ...offer, promotionAddtional: [...lines.slice(0, MOST), MORE] };
}

/** The catalogue as the store lays it out: groups to live on, and what comes on top. */
export function shelvesOf(list: (Package | Package[])[]) {
  const groups = (Array.isArray(list) ? list : []).map((group) =>
    (Array.isArray(group) ? group : [group]).filter(Boolean).map(trimPackage),
  );
  return {
    main: groups.filter(([first]) => first && first.type_name !== TOPPING),
    toppings: groups.flat().filter(({ type_name }) => type_name === TOPPING),
  };
}
