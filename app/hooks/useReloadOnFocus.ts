import { useRef } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { DoveSlice } from '@/store/dove/DoveSlice';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { useLogged } from '@/store/account/selectors';
import { useWhileOnTop } from './useWhileInView';

interface Rule {
  /** Coming back from one of these routes asks for a reload. */
  returnRoutes: string[];
  /** Also after a mini app that the settings name, and the list of opened ones is emptied on every focus. */
  miniApps?: boolean;
  reload: () => void;
}

/**
 * Reloads a balance when its screen is first shown, and again after the user has been where it may have changed.
 * Every use remembers for itself where the user went.
 */
export function useReloadOnFocus({ returnRoutes, miniApps = false, reload }: Rule) {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const opened = useAppSelector((state) => state.dove.openedMiniApps);
  const reloading = useAppSelector((state) => state.dove.config?.RELOAD_MINIAPPS);
  const last = useRef('');

  useWhileOnTop(() => {
    const names = reloading === undefined || reloading === null ? '' : String(reloading);
    const played = miniApps && names !== '' && (opened ?? []).some((code) => names.includes(code));
    if (logged && (!last.current || returnRoutes.includes(last.current) || played)) reload();
    // All uses of one focus must still see the list, so it is emptied after them.
    if (miniApps) setTimeout(() => dispatch(DoveSlice.actions.clearMiniApps()));
    return () => {
      last.current = GlobalSettings.activeScreen;
    };
  });
}
