import type { LauncherIcon } from './types';

const pictures: Record<string, { uri: string }> = {
  Default: require('../../assets/icons/ic_app_icon/base/Culture.png'),
  Oldschool: require('../../assets/icons/ic_app_icon/base/default.png'),
  Noel1: require('../../assets/icons/ic_app_icon/base/Noel1.png'),
  Noel2: require('../../assets/icons/ic_app_icon/base/Noel2.png'),
  Tet1: require('../../assets/icons/ic_app_icon/base/Tet1.png'),
  Tet2: require('../../assets/icons/ic_app_icon/base/Tet2.png'),
  Tet3: require('../../assets/icons/ic_app_icon/base/Tet3.png'),
  Valentine1: require('../../assets/icons/ic_app_icon/base/Valentine1.png'),
  Valentine2: require('../../assets/icons/ic_app_icon/base/Valentine2.png'),
  Valentine3: require('../../assets/icons/ic_app_icon/base/Valentine3.png'),
  Vietnam: require('../../assets/icons/ic_app_icon/base/Vietnam.png'),
  Nonla: require('../../assets/icons/ic_app_icon/base/Nonla.png'),
};

let current = 'Default';

/** The browser shows it on the page's tab. */
export const launcherIcon: LauncherIcon = {
  current: () => current,
  async change(name = 'Default') {
    if (!Object.hasOwn(pictures, name)) throw new Error(`No launcher icon is called ${name}`);
    const link =
      document.querySelector<HTMLLinkElement>('link[rel=icon]') ??
      document.head.appendChild(Object.assign(document.createElement('link'), { rel: 'icon' }));
    link.href = pictures[name].uri;
    current = name;
  },
};
