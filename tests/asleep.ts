import { away } from './away';

const clock = Date.now.bind(Date);
let ahead = 0;

/** The phone sleeps so long (ms): its clock goes on, its measured time doesn't. Less than 0 sets the clock back. */
export function sleepFor(ms: number) {
  away(() => (ahead += ms));
}

beforeAll(() => void (Date.now = () => clock() + ahead));
afterEach(() => void (ahead = 0));
afterAll(() => void (Date.now = clock));
