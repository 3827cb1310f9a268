import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { isStorePage, staysInPage } from '@/navigation/links/staysInPage';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { onBackKey } from '@/platform/backKey';
import { openAddress } from '@/platform/openAddress';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import WebPage, { type PageState } from '@/shared/components/web/WebPage';
import { useMyName, useMyPhoneNumber } from '@/store/account/selectors';
import { useDeviceId } from '@/store/app/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { onMessageCT } from '@/utils/onMessageCT';
import { deepLinkIn, pageAddress } from './parts/pageAddress';
import { aboutPhone, asDocument, FIT } from './parts/pageScripts';

/** Pages of the brand and its partners: terms, promotions, a parcel's way. They may close themselves and lead on. */
export default function DoveWebViewScreen({ route, navigation }: ScreenProps<'DoveWebViewScreen'>) {
  const { params } = route;
  const { title, html = '', fullscreen, closeLink, anonymous } = params;
  const { images } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const later = useLaterMove();
  const address = pageAddress(params, {
    name: useMyName(),
    phone: useMyPhoneNumber(),
    device: useDeviceId(),
  });
  const [state, setState] = useState<PageState>('loading');
  const [isClosing, setClosing] = useState(false);
  /** Pages report an address more than once: each leads on once, until the page asks for it again. */
  const heard = useRef(new Set<string>());

  // Only a page that stands can lead out by itself: until then, and after an error, going back does.
  const isBlocked = fullscreen === true && state === 'loaded' && !isClosing;
  useWhileOnTop(() => (isBlocked ? onBackKey(() => true) : undefined), [isBlocked]);
  useEffect(() => navigation.setOptions({ gestureEnabled: !isBlocked }), [navigation, isBlocked]);

  /** Below another screen it leads nowhere. That may have been its only way out: from then on going back is one. */
  const mayLead = () => {
    const isInView = navigation.isFocused();
    if (!isInView) setClosing(true);
    return isInView;
  };

  const onNavigate = (at: string) => {
    if (heard.current.has(at)) return;
    heard.current.add(at);
    if (isStorePage(at)) openAddress(at);
    if (!closeLink) return;
    const link = deepLinkIn(at);
    const follow = () => link && NavigatorUtil.gotoDeepLink(link, 'page');
    if (!at.startsWith(closeLink)) return link && mayLead() && follow();
    setClosing(true);
    later(() => {
      navigation.goBack();
      follow();
    });
  };

  const hasHeader = !fullscreen || state === 'failed';
  return (
    <DoveBackground>
      {hasHeader ? (
        <DoveHeader headerText={title} backgroundColor="transparent" />
      ) : (
        <View style={{ height: top }} />
      )}
      <DaySheet>
        <WebPage
          key={address}
          title={title}
          source={address ? { uri: address } : { html: asDocument(html) }}
          injectedJavaScript={(params.injectedJavascripts ?? aboutPhone) + FIT}
          boundDomains
          mayLoad={(to) => {
            heard.current.delete(to);
            return staysInPage(to, mayLead);
          }}
          // What a stranger's page says is no news about this user.
          onMessage={anonymous ? undefined : onMessageCT}
          onNavigate={onNavigate}
          onState={setState}
          cover={
            <DoveBackground backgroundImage={images.img_festival_default_bg}>
              <ActivityIndicator size="large" color="#FFFFFF" style={styles.wait} />
            </DoveBackground>
          }
          style={styles.page}
        />
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // White is seen on the water below the island.
  wait: { position: 'absolute', bottom: '16%', alignSelf: 'center' },
});
