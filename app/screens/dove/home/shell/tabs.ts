import type { ComponentType } from 'react';
import type { IconName } from '@/theme/AppTheme';
import DoveHomeScreen from '../DoveHomeScreen';
import type { HomeTabs } from '../params';

interface Look {
  title: string;
  name: keyof HomeTabs;
  icon: { active: IconName; inactive: IconName };
}
/** The tab that is always shown first comes with the shell, any other one brings its module. */
export type Tab = Look &
  (
    | { Screen: ComponentType; load?: never }
    | { Screen?: never; load: () => Promise<{ default: ComponentType }> }
  );

const passport: Tab = {
  title: 'Passport',
  name: 'DovePassportScreen',
  icon: { active: 'icDoveTabPassport', inactive: 'icDoveTabPassportInactive' },
  load: () => import('../passport/DovePassportScreen'),
};
const clan: Tab = {
  title: 'Clan',
  name: 'DoveClanScreen',
  icon: { active: 'icDoveTabClan', inactive: 'icDoveTabClanInactive' },
  load: () => import('../clan/DoveClanScreen'),
};
const music: Tab = {
  title: 'NCT',
  name: 'ZuroVazScreen',
  icon: clan.icon,
  load: () => import('../music/ZuroVazScreen'),
};
const home: Tab = {
  title: 'Home',
  name: 'DoveHomeScreen',
  icon: { active: 'icDoveTabHome', inactive: 'icDoveTabHomeInactive' },
  Screen: DoveHomeScreen,
};
const store: Tab = {
  title: 'Store',
  name: 'DoveStoreScreen',
  icon: { active: 'icDoveTabStore', inactive: 'icDoveTabStoreInactive' },
  load: () => import('../store/DoveStoreScreen'),
};
const menu: Tab = {
  title: 'Menu',
  name: 'DoveMenuScreen',
  icon: { active: 'icDoveTabMenu', inactive: 'icDoveTabMenuInactive' },
  load: () => import('../menu/DoveMenuScreen'),
};

const usual = [passport, clan, home, store, menu];
const reviewed = [home, passport, store, menu];
const withMusic = [passport, music, home, store, menu];

/** The tabs from left to right. */
export function tabsOf(inReview: boolean, hasMusic: boolean): Tab[] {
  if (!inReview) return usual;
  return hasMusic ? withMusic : reviewed;
}
