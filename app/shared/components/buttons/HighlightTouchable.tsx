/** The classic presentation's name for the same touchable. */
export { default } from './DoveHighlightTouchable';
