import { renderHook } from '@testing-library/react';
import { ROW } from './NumberRow';
import { useVeil } from './veil';

test('hides the prices that the round button would cut, and none once the list stands at its end', () => {
  const veil = renderHook(() => useVeil()).result.current;
  const told = jest.fn();
  veil.listen(told);
  const places = [0, 1, 2, 3, 4, 5];
  const seen = () => places.filter((place) => !veil.hides(place));
  expect(seen()).toEqual(places);

  const [height, covered, head] = [500, 94, 230];
  veil.move({ head });
  veil.move({ height, covered });
  expect(seen()).toEqual([0, 1, 2]);
  veil.move({ passed: 5 });
  expect(told).toHaveBeenCalledTimes(1);
  veil.move({ passed: head + places.length * ROW + covered - height });
  expect(seen()).toEqual(places);
});
