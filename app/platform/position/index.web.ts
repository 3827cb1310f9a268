import { settings } from '@/constants/settings';
import type { Position } from './types';

/** A browser's own place may be a provider's in another town: the build says where it stands. */
export const position: Position = {
  follow(tell, lost) {
    const timer = setTimeout(() => (settings.position ? tell(settings.position) : lost()));
    return () => clearTimeout(timer);
  },
};
