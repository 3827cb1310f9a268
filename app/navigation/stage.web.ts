import { createElement, type ComponentType, type FunctionComponent } from 'react';
import { settings } from '@/constants/settings';
import { pageQuery } from '@/platform/pageQuery';
import { makeScreen } from './makeScreen';
import type { Stage } from './stageTypes';

const name = pageQuery('show');

const load = async () => {
  const [{ default: StageScreen }, { earlierContest }, { default: EarlierDoveDetailPetScreen }] =
    await Promise.all([
      import('@/stage/StageScreen'),
      import('@/stage/contest/earlierContest'),
      import('@/stage/pet/EarlierDoveDetailPetScreen'),
    ]);
  /** `&pet=63` names the pair's pet. */
  const earlierPet = () => {
    const route = {
      key: '',
      name: 'DoveDetailPetScreen',
      params: { petUserId: pageQuery('pet') ?? 61 },
    } as const;
    return createElement(EarlierDoveDetailPetScreen, { route, navigation: null as never });
  };
  const own = new Map<string, FunctionComponent>([...earlierContest, ['DoveDetailPetScreen', earlierPet]]);
  return { default: own.get(name ?? '') ?? (() => createElement(StageScreen, { more: [...own.keys()] })) };
};

/**
 * `?show=ControlStates` shows a component by its name, with theme, store, dialogs and navigation around it;
 * `?show=` lists them.
 */
export const stage: Stage =
  name === null || settings.secure ? null : (makeScreen({ load }).Screen as ComponentType);
