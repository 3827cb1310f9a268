/*
 * Hosts a partner's page in a web view, from building its address to closing it. The launch link
 * and facts from the store become one address, fixed for that launch. The page's loading state
 * then drives three things: the global cover's progress, the short delay before the page is made
 * visible, and the header shown after a failure. Messages from the page go to the shared handlers,
 * and reaching the link's closing address removes this screen from the stack.
 */
import { StackActions } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet } from 'react-native';
import { staysInPage } from '@/navigation/links/staysInPage';
import type { ScreenProps } from '@/navigation/params';
import { WebViewGlobalOverlayService } from '@/services/WebViewGlobalOverlayService';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import WebPage, { type PageState } from '@/shared/components/web/WebPage';
import { useLogged, useMyName, useMyPhoneNumber, useUserId } from '@/store/account/selectors';
import { useDeviceId, useDoveVersion, useEnv } from '@/store/app/selectors';
import { useMyCoin, useMyZorbit } from '@/store/dove/balances';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { getColor } from '@/theme/getColor';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { onMessageCT } from '@/utils/onMessageCT';
import { launchAddress } from './launchAddress';
import { handleWebViewMessage, onLoadProgress } from './pageProtocol';

/** Any page may come next. What is none, such as a link that ends a mission, is for the app or the phone. */
const mayLoad = (address: string) => /^(https?|about|blob|data):/i.test(address) || staysInPage(address);

/**
 * Milliseconds between the loaded state and the moment the page is shown.
 */
const REVEAL = 250;
/** The balances empty the list of opened apps a moment after the focus. */
const AFTER_FOCUS = 100;

/** The page's address is made once for each launch: balances that change later don't load it anew under the user. */
function useAddress({ link, ...extra }: ScreenProps<'MiniApp'>['route']['params']) {
  const themeName = useThemeName();
  // A user who isn't logged in has no balances to pass on: coin and zorbit become undefined below,
  // whatever the store holds.
  const [logged, coin, zorbit] = [useLogged(), useMyCoin(), useMyZorbit()];
  const facts = {
    isDoveVersion: useDoveVersion(),
    coin: logged ? coin : undefined,
    zorbit: logged ? zorbit : undefined,
    phone: useMyPhoneNumber(),
    env: useEnv(),
    primary: getColor(themeName, 'primary') as string | undefined,
    theme: themeName,
    fullname: useMyName(),
    uuid: useDeviceId(),
    userId: useUserId(),
  };
  // The hooks above run on each render, but their values are used only when an address is made.
  const made = useRef<{ link: unknown; address: string }>(undefined);
  // Links are compared by identity. A new link object makes a new address even if its contents are
  // equal, while a change in the other params alone doesn't.
  if (made.current?.link !== link) made.current = { link, address: launchAddress(link, facts, extra) };
  return made.current.address;
}

/** The page of a partner inside the app. */
export default function MiniApp({ route, navigation }: ScreenProps<'MiniApp'>) {
  const dispatch = useAppDispatch();
  const { images } = useAppTheme();
  const { link } = route.params;
  const uri = useAddress(route.params);
  const [state, setState] = useState<PageState>('loading');
  // Never set back to false: once the page has been shown, a later load in it isn't hidden again.
  const [isRevealed, setRevealed] = useState(false);
  // Navigation may be reported more than once for the closing address; this keeps the screen from
  // being popped twice.
  const hasClosed = useRef(false);

  // A link without a code isn't added to the opened apps. Leaving within the delay clears the
  // timer, so that app isn't added either.
  useEffect(() => {
    const { code } = link;
    if (!code) return undefined;
    const timer = setTimeout(() => dispatch(DoveActions.openMiniApp(code)), AFTER_FOCUS);
    return () => clearTimeout(timer);
  }, [dispatch, link]);
  // The cover is global and would otherwise outlive this screen if the user leaves while the page
  // still loads.
  useEffect(() => () => WebViewGlobalOverlayService.hide(), []);

  // A failed page will not announce that it is ready, so the cover is taken away here. A loaded
  // one reports progress 1, which onLoadProgress caps at 0.95: the rest is left to the page's own
  // message.
  useEffect(() => {
    if (state === 'failed') WebViewGlobalOverlayService.hide();
    if (state !== 'loaded') return undefined;
    onLoadProgress({ progress: 1 });
    const timer = setTimeout(() => setRevealed(true), REVEAL);
    return () => clearTimeout(timer);
  }, [state]);

  const onNavigate = useCallback(
    (address: string) => {
      if (hasClosed.current || !link.urlClose || !address.startsWith(link.urlClose)) return;
      hasClosed.current = true;
      // The host itself goes, not what may lie over it by then.
      navigation.dispatch({
        ...StackActions.pop(),
        source: route.key,
        target: navigation.getState().key,
      });
    },
    [link.urlClose, navigation, route.key],
  );

  // A page that can't be loaded has no way out of its own.
  const hasHeader = String(link.fullscreen) === '0' || state === 'failed';
  // The header appears for a fullscreen of 0 as number or as text; a missing value means no header
  // unless loading fails.
  return (
    <DoveBackground>
      {hasHeader && <DoveHeader headerText={link.appname ?? ''} backgroundColor="transparent" />}
      <WebPage
        style={[styles.page, state === 'loaded' && !isRevealed && styles.unseen]}
        source={{ uri }}
        title={link.appname}
        boundDomains
        onBlue
        cover={
          <>
            <Image source={images.img_festival_default_bg} resizeMode="cover" style={styles.cover} />
            <ActivityIndicator size="large" color="#FFFFFF" style={StyleSheet.absoluteFill} />
          </>
        }
        mayLoad={mayLoad}
        onState={setState}
        onProgress={(progress) => onLoadProgress({ progress })}
        onNavigate={onNavigate}
        onMessage={(data) => {
          // Both handlers get every message. The second one hides the cover for text that isn't
          // JSON.
          onMessageCT(data);
          handleWebViewMessage({ data });
        }}
      />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { width: '100%', height: '100%' },
  unseen: { opacity: 0 },
});
