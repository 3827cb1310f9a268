/** Lets a mouse draw lists and pages along as a finger does; phones need nothing for it. */
export type LetMouseDrag = () => void;
