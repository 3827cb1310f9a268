import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { readPage } from '@/platform/linkPreview';
import type { PageSummary } from '@/platform/linkPreview/types';
import { openAddress } from '@/platform/openAddress';
import { privately } from '@/platform/privately';
import { nonAccentVietnamese } from '@/utils/nonAccentVietnamese';
import AppText from '../text/AppText';
import LinkedText, { addressesIn } from '../text/LinkedText';
import TextHighlighter from './TextHighlighter';

export const LINK = '#007AFF';
export const MARKED = '#ffff0080';

export const folded = (text: string) => nonAccentVietnamese(text).toLowerCase();

interface Props {
  text: string;
  searchText?: string;
  own?: boolean;
  /** They are the name of their bubble. */
  isNamed?: boolean;
}

/** The words of a message. Web addresses in them can be opened. */
export default function MessageText({ text, searchText, own, isNamed }: Props) {
  const style = [styles.words, own && styles.own];
  if (searchText) {
    return (
      <AppText aria-hidden={isNamed}>
        <TextHighlighter
          textToHighlight={text}
          searchWords={[searchText]}
          sanitize={folded}
          highlightStyle={{ backgroundColor: MARKED }}
          style={style}
        />
      </AppText>
    );
  }
  const hasLinks = addressesIn(text).length > 0;
  return (
    <AppText aria-hidden={isNamed && !hasLinks} style={style}>
      <LinkedText isNamed={isNamed && hasLinks} onLink={openAddress} linkStyle={styles.link}>
        {text}
      </LinkedText>
    </AppText>
  );
}

const pages = new Map<string, Promise<PageSummary | null>>();

/**
 * Read once for all looks at its message, unless that failed. Nobody has asked for it: over http an iPhone would ask any
 * machine of its own network that a friend names.
 */
function findPage(url: string) {
  const known = pages.get(url);
  if (known) return known;
  const page = readPage(privately(url));
  pages.set(url, page);
  void page.then((found) => found ?? pages.delete(url));
  return page;
}

/** What the page behind a link says of itself, below the words. */
export function LinkPreview({ url }: { url: string }) {
  const [page, setPage] = useState<PageSummary | null>(null);
  useEffect(() => {
    let isShown = true;
    void findPage(url).then((found) => isShown && setPage(found));
    return () => {
      isShown = false;
    };
  }, [url]);
  return (
    <TouchableOpacity
      accessibilityRole="link"
      accessibilityLabel={page?.title ?? url}
      style={styles.preview}
      onPress={() => openAddress(url)}
    >
      <CachedImage source={page?.image} style={styles.picture} />
      <View style={styles.about}>
        {page?.title && (
          <AppText kind="titleS14" numberOfLines={2}>
            {page.title}
          </AppText>
        )}
        {page?.description && (
          <AppText kind="secondary18" numberOfLines={2}>
            {page.description}
          </AppText>
        )}
        <AppText kind="secondary18" numberOfLines={1} style={styles.link}>
          {url}
        </AppText>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  words: { lineHeight: 20, fontSize: 14 },
  own: { textAlign: 'right' },
  link: { color: LINK, textDecorationLine: 'underline' },
  preview: { marginTop: 4, borderRadius: 6, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  picture: { width: '100%', height: 110 },
  about: { padding: 10, gap: 2 },
});
