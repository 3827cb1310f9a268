/** Brings a module once, for all who ask. After a lost connection the next call asks again. */
export function loadOnce<T>(bring: () => Promise<T>) {
  let loading: Promise<T> | null = null;
  const one = {
    /** The module, once it has come. */
    module: null as T | null,
    load: () =>
      (loading ??= bring().then(
        (module) => (one.module = module),
        (error: unknown) => {
          loading = null;
          throw error;
        },
      )),
  };
  return one;
}
