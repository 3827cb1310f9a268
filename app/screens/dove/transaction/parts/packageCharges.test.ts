import { logIn } from '../../../../../tests/logIn';
import { withStandin } from '../../../../../tests/withStandin';
import { monthsOf } from './dateRange';
import { askCharges } from './packageCharges';

const standin = withStandin();
const months = monthsOf({ from: '2024-03-15', to: '2024-05-10' });
const [may, april, march] = months;
const order = (answer: object) => standin().order('/transaction/detail', answer);

beforeAll(() => void logIn(standin()));

it('shows the other months when the server refuses one, and comes back to it at the end', async () => {
  order({ body: { errors: [{ message: 'Chưa có dữ liệu' }], data: null } });
  expect(await askCharges(months)).toEqual({
    rows: expect.arrayContaining([expect.objectContaining({ time: expect.stringMatching(/^2024-04/) })]),
    next: [march, may],
  });
});

it('goes on with the same month after a lost connection', async () => {
  order({ drop: true });
  expect(await askCharges([april])).toMatchObject({ answered: false });
});
