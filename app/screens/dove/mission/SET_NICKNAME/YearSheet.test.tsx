import { fireEvent, screen } from '@testing-library/react';
import { showScreen } from '../../../../../tests/showScreen';
import { until } from '../../../../../tests/until';
import YearSheet from './YearSheet';

const years = [2010, 2009, 2008, 2007, 2006, 2005];

it('takes the first row, which a slow phone reports before it has turned to the right one, for no choice', async () => {
  const onYear = jest.fn();
  showScreen(() => <YearSheet open years={years} year={2005} onYear={onYear} onConfirm={jest.fn()} />);
  const wheel = screen.getByLabelText('Năm sinh');
  const turn = (row: number) => {
    wheel.scrollTop = row * 48;
    fireEvent.scroll(wheel);
  };
  turn(0);
  // The wheel turns to the right one by itself.
  await until(() => wheel.scrollTop === 5 * 48);
  expect(onYear).not.toHaveBeenCalled();
  turn(5);
  turn(2);
  await until(() => onYear.mock.calls.length);
  expect(onYear.mock.calls).toEqual([[2008]]);
});
