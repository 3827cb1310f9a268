import { Dimensions } from 'react-native';
import type { Display } from './types';

/** The page plays the whole phone: the computer's own screen around it has no part in the layout. */
const page = Dimensions.get('window');

export const display: Display = { screen: page, window: page, statusBarHeight: 0 };
