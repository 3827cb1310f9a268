import { fireEvent, screen } from '@testing-library/react';
import { showScreen } from '../../../../tests/showScreen';
import { until } from '../../../../tests/until';
import WheelPicker from './WheelPicker';

it('takes the first turn away from its first row, however far it goes at once', async () => {
  const onValueChange = jest.fn();
  showScreen(() => (
    <WheelPicker night label="Phút" values={[0, 1, 2, 3, 4]} index={0} onValueChange={onValueChange} />
  ));
  const wheel = screen.getByLabelText('Phút');
  wheel.scrollTop = 3 * 36;
  fireEvent.scroll(wheel);
  await until(() => onValueChange.mock.calls.length);
  expect(onValueChange.mock.calls).toEqual([[3]]);
});
