import { network } from '.';

/** Calls whenever the line has come back, or another one has taken its place. Gives the way to stop listening. */
export function onNewLine(then: () => void) {
  // The first report is how things are.
  let isNews = false;
  return network.listen((type) => {
    if (isNews && type !== 'none') then();
    isNews = true;
  });
}
