import type { NumberDetail, NumberPackage, ServiceRecord } from '@/services/api/SubscriberApi';
import { rowsOf } from '@/services/http/rowsOf';
import { sumOf } from '../parts/prices';

/** What is chosen with a number. */
export interface Choice {
  packages: NumberPackage[];
  services: ServiceRecord[];
}

export const NOTHING: Choice = { packages: [], services: [] };

/** The detail as the step shows it: what the server left out or sent in another form is an empty list. */
export function readNumber(detail: NumberDetail) {
  const groups: unknown[] = Array.isArray(detail.newListPackage) ? detail.newListPackage : [];
  return {
    ...detail,
    listPackage: rowsOf<NumberPackage>(detail.listPackage, 'id'),
    newListPackage: groups
      .map((group) => rowsOf<NumberPackage>(group, 'id'))
      .filter((group) => group.length > 0),
    listService: rowsOf<ServiceRecord>(detail.listService, 'id').map((service) => {
      const items = rowsOf<NonNullable<ServiceRecord['packageItems']>[number]>(service.packageItems, 'code');
      return { ...service, packageItems: items, selectedPackageItemCode: items[0]?.code };
    }),
  };
}

export type ReadNumber = ReturnType<typeof readNumber>;

/** What the shop proposes: always a package, if the number has any. */
export function proposedWith({ listPackage, listService }: ReadNumber): Choice {
  const proposed = listPackage.filter((one) => one.default);
  return {
    packages: proposed.length ? proposed : listPackage.slice(0, 1),
    services: listService.filter((one) => one.default),
  };
}

/** The chosen price of an add-on. */
export const chosenItem = ({ packageItems, selectedPackageItemCode }: ServiceRecord) =>
  packageItems?.find(({ code }) => code === selectedPackageItemCode);

export const packagesPrice = (packages: { price?: unknown }[]) => sumOf(packages.map(({ price }) => price));
export const servicesPrice = (services: ServiceRecord[]) =>
  sumOf(services.map((service) => chosenItem(service)?.price));
