import { Colors } from './Colors';
import { Icons } from './Icons';
import { Images } from './Images';

export const ThemeAccessors = { Icons, Colors, Images };
