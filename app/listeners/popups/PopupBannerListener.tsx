import { useEffect, useMemo, useRef, useState } from 'react';
import { useAppState } from '@/hooks/useAppState';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { GlobalPopupRef } from '@/shared/components/popup/GlobalPopupRef';
import { useConfig } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { PopupActions, type PopupRecord } from '@/store/overlays/PopupSlice';
import { parsed } from '@/utils/parsed';
import { nextPopup } from './nextPopup';

type Configured = (PopupRecord & { id: string | number })[];

const listOf = (value: unknown): Configured => {
  const list = parsed(value);
  const isEntry = (one: unknown) => one && typeof one === 'object' && 'id' in one;
  return Array.isArray(list) ? (list.filter(isEntry) as Configured) : [];
};

/** Shows the configured popups, one after the other: the next one when the first has closed and no dialog is open. */
export default function PopupBannerListener() {
  const dispatch = useAppDispatch();
  // Servers may send the list itself: then each answer brings another one that says the same.
  const text = JSON.stringify(parsed(useConfig().popupBanner));
  const list = useMemo(() => listOf(text), [text]);
  const isActive = useAppState() === 'active';
  const data = useAppSelector((state) => state.popup.data);
  const dialogOpen = useAppSelector((state) => state.modal.forceClose.scaleToast);
  const showing = useRef(false);
  /** What has been shown since the start, or since the list has changed: each comes once, however short its pause. */
  const shown = useRef(new Set<string>());
  const [turn, setTurn] = useState(0);

  useEffect(() => shown.current.clear(), [list]);
  useEffect(() => {
    if (isActive) dispatch(PopupActions.setPopups(list));
  }, [isActive, list, dispatch]);

  // Coming back to the app with an unchanged list shows nothing.
  const active = useRef(isActive);
  active.current = isActive;
  useEffect(() => {
    if (!active.current || showing.current || dialogOpen) return;
    const host = GlobalPopupRef.current;
    const popup = nextPopup(
      Object.fromEntries(Object.entries(data).filter(([id]) => !shown.current.has(id))),
    );
    if (!host || popup?.id === undefined) return;
    if (!NavigatorUtil.isFree()) return NavigatorUtil.whenFree(() => setTurn((n) => n + 1));
    showing.current = true;
    const onHidden = () => {
      showing.current = false;
      shown.current.add(String(popup.id));
      setTurn((n) => n + 1);
    };
    host.show({ banner: { ...popup, popupBanner: popup.image }, onHidden });
    dispatch(PopupActions.updatePopupLatestShownDate(popup.id));
  }, [data, dialogOpen, turn, dispatch]);

  // A call may open while a popup is there: it would lie below.
  useEffect(
    () =>
      rootNavigation.addListener('state', () => NavigatorUtil.isLasting() && GlobalPopupRef.current?.hide()),
    [],
  );

  return null;
}
