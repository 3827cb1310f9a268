import { startStandin } from '../standins/server';

export type Standin = Awaited<ReturnType<typeof startStandin>>;

/** The local back end for the tests of one file, at the address that the app's settings name. */
export function withStandin(): () => Standin {
  let standin: Standin;
  beforeAll(async () => {
    standin = await startStandin({ port: Number(process.env.STANDIN_PORT) });
  });
  afterAll(() => standin.stop());
  return () => standin;
}
