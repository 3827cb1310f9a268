/** For tests that say `jest.mock('@/utils/sleep')`: a pause passes at once, and both clocks with it. */
let skipped = 0;
const { now } = Date;
const measured = performance.now.bind(performance);
jest.spyOn(Date, 'now').mockImplementation(() => now() + skipped);
jest.spyOn(performance, 'now').mockImplementation(() => measured() + skipped);

export const sleep = (ms: number) => {
  skipped += ms;
  return Promise.resolve();
};
