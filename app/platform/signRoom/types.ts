import type { StyleProp, TextStyle } from 'react-native';

/**
 * The style of a text with room for the signs that reach over its first line, such as those of Ẩ and Ổ. The words stay
 * where they are. `isLimited`: it may have only so many lines.
 */
export type SignRoom = (style: StyleProp<TextStyle>, isLimited?: boolean) => StyleProp<TextStyle>;

/** The same for what is typed into a field of one line, which is so high. */
export type TypedSignRoom = (height: number) => TextStyle | null;
