import { fireEvent, screen, waitFor } from '@testing-library/react';
import { thunkGetMyPets } from '@/store/dove/socialOperations';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { bad, fine } from '../../../../../standins/http';
import { logIn } from '../../../../../tests/logIn';
import { showScreen } from '../../../../../tests/showScreen';
import { withStandin } from '../../../../../tests/withStandin';
import PetName from './PetName';
import { renamePet } from './renamePet';

const standin = withStandin();
const PET = 61;

function Pet() {
  const pet = useAppSelector(({ dove }) => dove.myPets?.find(({ petUserId }) => petUserId === PET));
  return <PetName name={pet?.name} petUserId={PET} />;
}

test('a name stands in its field as it was stored, and one that is refused as it was typed', async () => {
  logIn(standin());
  await store.dispatch(thunkGetMyPets());
  showScreen(Pet);
  const field = () => screen.getByLabelText<HTMLInputElement>('Tên pet');
  const call = async (name: string, data: object | null) => {
    standin().order(`pet/update/${PET}`, { body: data ? fine(data) : bad('Tên này chưa được') });
    fireEvent.change(field(), { target: { value: name } });
    await renamePet(PET, name);
  };
  await call('mochi', { petUserId: PET, name: 'Mochi' });
  await waitFor(() => expect(field().value).toBe('Mochi'));
  await call('Bún', null);
  await screen.findByText('Tên này chưa được');
  expect(field().value).toBe('Bún');
});

test('where the server keeps the old name, the field shows it again', async () => {
  logIn(standin());
  await store.dispatch(thunkGetMyPets());
  showScreen(Pet);
  const field = screen.getByLabelText<HTMLInputElement>('Tên pet');
  const old = field.value;
  standin().order(`pet/update/${PET}`, { body: fine({ petUserId: PET, name: old }) });
  fireEvent.change(field, { target: { value: 'Kem' } });
  fireEvent.keyDown(field, { key: 'Enter' });
  await waitFor(() => expect(field.value).toBe(old));
  expect(old).not.toBe('');
});
