import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { thunkGetMyPets } from '@/store/dove/socialOperations';
import { store } from '@/store/store';
import { logIn } from '../../../../../tests/logIn';
import { showScreen } from '../../../../../tests/showScreen';
import { withStandin } from '../../../../../tests/withStandin';
import DovePetCompleteStreakScreen from './DovePetCompleteStreakScreen';

const standin = withStandin();

it('greets the new pet by its own name until the friends give it another', async () => {
  logIn(standin());
  await store.dispatch(thunkGetMyPets());
  const { petUserId } = store.getState().dove.myPets![0];
  const params = { streak: 30, petUserId, PetReward: { PetInfo: { petId: 3, name: 'Bông' } } };
  type Props = ComponentProps<typeof DovePetCompleteStreakScreen>;
  showScreen(() => <DovePetCompleteStreakScreen {...({ route: { params } } as unknown as Props)} />);
  fireEvent.click(screen.getByRole('button', { name: 'Nhận' }));
  const field = () => screen.getByLabelText<HTMLInputElement>('Tên pet');
  expect(field().value).toBe('Bông');
  fireEvent.focus(field());
  fireEvent.change(field(), { target: { value: 'Mochi' } });
  await act(async () => {
    fireEvent.blur(field());
    await new Promise((done) => setTimeout(done, 300));
  });
  expect(field().value).toBe('Mochi');
});
