import { lazyPart } from '../layout/lazyPart';

/** Drawing shapes takes a library of its own, which no first screen should wait for. */
export default lazyPart(() => import('./ProgressRing'));
