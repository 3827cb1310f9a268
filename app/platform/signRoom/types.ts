import type { StyleProp, TextStyle } from 'react-native';

/**
 * The style of a text of a limited number of lines, with room for the signs that reach over its first one, such as
 * those of Ẩ and Ổ. The words stay where they are.
 */
export type SignRoom = (style: StyleProp<TextStyle>) => StyleProp<TextStyle>;
