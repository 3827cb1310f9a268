import { fireEvent, screen } from '@testing-library/react';
import { showScreen } from '../../../../../tests/showScreen';
import YearSheet from './YearSheet';

const years = [2010, 2009, 2008, 2007, 2006, 2005];
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

it('takes the first row, which a slow phone reports before it has turned to the right one, for no choice', async () => {
  const onYear = jest.fn();
  showScreen(() => <YearSheet open years={years} year={2005} onYear={onYear} onConfirm={jest.fn()} />);
  const wheel = screen.getByLabelText('Năm sinh');
  const turn = async (row: number) => {
    wheel.scrollTop = row * 48;
    fireEvent.scroll(wheel);
    await pause(200);
  };
  await turn(0);
  expect(onYear).not.toHaveBeenCalled();
  await turn(5);
  await turn(2);
  expect(onYear.mock.calls).toEqual([[2008]]);
});
