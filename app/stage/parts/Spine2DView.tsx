/*
 * Plays a mascot skeleton inside a web view. The skeleton's file addresses come from the store, go
 * into an HTML page together with the Spine runtime, and the page is handed over as a string, so
 * the runtime itself needs no separate download.
 */
import { useMemo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import WebView from '@/platform/webView';
import { literal } from '@/shared/components/mascot/spinePage';
import { spineRuntime } from '@/shared/components/mascot/spineRuntime.generated';
import { useAppSelector } from '@/store/hooks';

/** The files of the first costume in the closet that comes as a skeleton. */
function useSkeleton() {
  const items = useAppSelector(({ dove }) => dove.allItems) as { spine2d?: Files[] | null }[] | undefined;
  // Skips items whose list is missing, null or empty, since a length of 0 is falsy. The result is
  // an object from the store and not a copy, so it keeps its identity between renders.
  return items?.find(({ spine2d }) => spine2d?.length)?.spine2d?.[0];
}
interface Files {
  jsonUrl?: string;
  atlasUrl?: string;
}

/**
 * The order of the parts matters: the runtime must define spine and the body must contain the
 * player element before the last script uses both.
 */
const pageOf = ({ jsonUrl = '', atlasUrl = '' }: Files, animation: string) =>
  [
    '<head><meta name="viewport" content="initial-scale=1.0, maximum-scale=1.0"></head>',
    `<script>${spineRuntime}</script>`,
    '<body style="margin:0"><div id="player" style="width:100vw;height:100vh"></div></body>',
    `<script>new spine.SpinePlayer("player", {
  skeleton: ${literal(jsonUrl)},
  atlas: ${literal(atlasUrl)},
  premultipliedAlpha: false,
  animation: '${animation}',
  showControls: false,
  alpha: true,
  backgroundColor: "#00000000",
  showLoading: 0
});</script>`,
  ].join('\n');

/** A page that plays the mascot's skeleton; another animation is another page. */
export default function Spine2DView({
  animation,
  style,
}: {
  animation: string;
  style?: StyleProp<ViewStyle>;
}) {
  const files = useSkeleton();
  // Memoised so that ordinary renders pass the same source object; a new one could make the web
  // view load again.
  const source = useMemo(() => ({ html: files ? pageOf(files, animation) : '' }), [files, animation]);
  return (
    <View style={style}>
      <WebView title="Spine" source={source} scrollEnabled={false} style={styles.page} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
