import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import { useFolding } from '../components/layout/folding';

const HtmlText = lazyPart(() => import('@/shared/components/text/HtmlText'));

interface Props {
  /** What a partner wrote: a description, conditions, rules. */
  html: unknown;
  onLink?: (address: string) => void;
}

const SIDE = 20;
const LOOK = { fontSize: 15, lineHeight: 23 };

/** A gift's long text as the page of a tab. */
export default function GiftText({ html, onLink }: Props) {
  const { bottom } = useSafeAreaInsets();
  const folding = useFolding();
  if (typeof html !== 'string' || !html.trim())
    return <ListEmptyComponent message="Chưa có nội dung cho phần này" style={styles.empty} />;
  return (
    <ScrollView {...folding} contentContainerStyle={[styles.page, { paddingBottom: bottom + 40 }]}>
      <HtmlText html={html} width={Const.fullScreenWidth - 2 * SIDE} style={LOOK} onLink={onLink} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  empty: { height: 'auto', flexGrow: 0, paddingVertical: 40 },
  page: { paddingHorizontal: SIDE, paddingTop: 20 },
});
