import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import WebView, { type WebViewProps } from '@/platform/webView';
import { dropCachedReplies } from '@/services/http/dropCachedReplies';
import { usePageMakesRoom } from '@/shared/components/layout/AboveKeyboard';
import { useAppTheme } from '@/theme/useAppTheme';
import LoadFailed from '../lists/LoadFailed';

export type PageState = 'loading' | 'loaded' | 'failed';

interface Props extends Omit<WebViewProps, 'onLoadEnd' | 'onError' | 'onProcessEnd'> {
  /** Stands in the page's place until it has loaded. Without one, a wheel turns behind what has come of it. */
  cover?: ReactNode;
  /** Hears of each change. Give it a function that stays the same. */
  onState?: (state: PageState) => void;
  /** On a blue ground the words of a failure are white. */
  onBlue?: boolean;
}

const FAILED = 'Chưa mở được trang này.\nBạn thử lại sau ít phút nhé.';

/** A page of somebody else inside of a screen. One that can't be loaded says so, and can be asked for again. */
export default function WebPage({ cover, onState, onBlue, style, ...page }: Props) {
  const { primary } = useAppTheme().colors;
  usePageMakesRoom();
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<PageState>('loading');
  useEffect(() => onState?.(state), [onState, state]);
  // Its visitor may have won or bought something there: lists that were read before know nothing of it.
  useEffect(() => () => dropCachedReplies(''), []);
  const load = () => {
    setAttempt((last) => last + 1);
    setState('loading');
  };
  return (
    <View style={style}>
      {state === 'loading' && !cover && 'uri' in page.source ? (
        <ActivityIndicator size="large" color={primary} style={StyleSheet.absoluteFill} />
      ) : null}
      {state === 'failed' ? (
        <LoadFailed open message={FAILED} onBlue={onBlue} onAgain={load} />
      ) : (
        <WebView
          {...page}
          key={attempt}
          style={styles.page}
          // After an error, too.
          onLoadEnd={() => setState((last) => (last === 'failed' ? last : 'loaded'))}
          onError={() => setState('failed')}
          onProcessEnd={load}
        />
      )}
      {state === 'loading' && cover ? <View style={StyleSheet.absoluteFill}>{cover}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
