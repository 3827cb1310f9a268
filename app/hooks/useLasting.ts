import { useRef, useState } from 'react';

type Actions<Given> = { [Name in keyof Given]: (...args: never[]) => unknown };

/** The same functions for as long as the component is there; each does what it would do now. Memoised parts stay drawn. */
export function useLasting<Given extends Actions<Given>>(actions: Given): Given {
  const latest = useRef(actions);
  latest.current = actions;
  return useState(
    () =>
      Object.fromEntries(
        (Object.keys(actions) as (keyof Given)[]).map((name) => [
          name,
          (...args: never[]) => latest.current[name](...args),
        ]),
      ) as Given,
  )[0];
}
