import type { ComponentType } from 'react';
import { settings } from '@/constants/settings';
import { pageQuery } from '@/platform/pageQuery';
import { makeScreen } from './makeScreen';
import type { Stage } from './stageTypes';

/**
 * `?show=ControlStates` shows a component by its name, with theme, store, dialogs and navigation around it;
 * `?show=` lists them.
 */
export const stage: Stage =
  pageQuery('show') === null || settings.secure
    ? null
    : (makeScreen({ load: () => import('@/screens/test/StageScreen') }).Screen as ComponentType);
