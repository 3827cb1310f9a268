/**
 * Waits for every element and never fails: one record per element, in list order.
 * Stands in where the platform has no combinator of its own.
 */
export const settleAll = <T>(list: Iterable<T | PromiseLike<T>>): Promise<PromiseSettledResult<T>[]> =>
  Promise.all(
    Array.from(list, async (one): Promise<PromiseSettledResult<T>> => {
      try {
        return { status: 'fulfilled', value: await one };
      } catch (reason) {
        return { status: 'rejected', reason };
      }
    }),
  );
