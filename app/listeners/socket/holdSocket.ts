import { runSocket } from './runSocket';

let holders = 0;
let end = () => {};

/** Keeps the one socket running for as long as anybody needs it. Gives the way to let go. */
export function holdSocket() {
  if (!holders++) end = runSocket();
  return () => {
    if (!--holders) end();
  };
}
