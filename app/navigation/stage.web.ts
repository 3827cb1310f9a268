import { createElement, type ComponentType } from 'react';
import { settings } from '@/constants/settings';
import { pageQuery } from '@/platform/pageQuery';
import { makeScreen } from './makeScreen';
import type { Stage } from './stageTypes';

const name = pageQuery('show');

const load = async () => {
  const [{ default: StageScreen }, { earlierContest }] = await Promise.all([
    import('@/screens/test/StageScreen'),
    import('@/screens/dove/community/legacy/earlierContest'),
  ]);
  const own = earlierContest.get(name ?? '');
  return { default: own ?? (() => createElement(StageScreen, { more: [...earlierContest.keys()] })) };
};

/**
 * `?show=ControlStates` shows a component by its name, with theme, store, dialogs and navigation around it;
 * `?show=` lists them.
 */
export const stage: Stage =
  name === null || settings.secure ? null : (makeScreen({ load }).Screen as ComponentType);
