import { fireEvent, screen } from '@testing-library/react';
import { showScreen } from '../../../../../tests/showScreen';
import Poster from './Poster';

test('an offer whose picture got lost says in words what it is, until the picture comes', () => {
  const label = 'Nạp 50.000 đ, nhận 100 Zorbit';
  showScreen(() => (
    <Poster picture="https://pictures/50.png" width={200} ratio={2} label={label} role="button" />
  ));
  const picture = () => document.querySelector('img')!;
  expect(screen.queryByText(label)).toBeNull();
  fireEvent.error(picture());
  screen.getByText(label);
  fireEvent.load(picture());
  expect(screen.queryByText(label)).toBeNull();
});
