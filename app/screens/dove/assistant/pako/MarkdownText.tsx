import { cloneElement, isValidElement, useMemo, useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View, type TextProps, type TextStyle } from 'react-native';
import { Renderer, useMarkdown, type MarkedStyles } from 'react-native-marked';
import CachedImage from '@/platform/cachedImage';
import { openAddress } from '@/platform/openAddress';
import { face, Font } from '@/theme/Font';
import { isUrl } from '@/utils/isUrl';

const bold: TextStyle = face('semiBold');

/** A heading of a table: its words come with the plain face. */
const inBold = (words: ReactNode) =>
  isValidElement<TextProps>(words) ? cloneElement(words, { style: [words.props.style, bold] }) : words;

/** The library's own elements, but for what the app does in its own way. */
class PakoRenderer extends Renderer {
  link(children: string | ReactNode[], href: string, styles?: TextStyle) {
    return (
      <Text
        key={this.getKey()}
        accessibilityRole="link"
        style={styles}
        onPress={() => isUrl(href) && openAddress(href)}
      >
        {children}
      </Text>
    );
  }

  image(uri: string) {
    return <CachedImage key={this.getKey()} source={{ uri }} style={styles.picture} />;
  }

  table(header: ReactNode[][], rows: ReactNode[][][]) {
    const width = Math.max(80, Math.floor(252 / Math.max(1, header.length)));
    const line = (cells: ReactNode[][], key: number) => (
      <View key={key} style={[styles.row, key === 0 && styles.head]}>
        {cells.map((cell, i) => (
          <View key={i} style={[styles.cell, { width }]}>
            {key === 0 ? cell.map(inBold) : cell}
          </View>
        ))}
      </View>
    );
    return (
      <ScrollView key={this.getKey()} horizontal showsHorizontalScrollIndicator={false}>
        <View style={styles.table}>{[header, ...rows].map(line)}</View>
      </ScrollView>
    );
  }
}

const stylesIn = (color: string): MarkedStyles => {
  const base: TextStyle = { color, fontFamily: Font.regular, fontSize: 14, lineHeight: 20 };
  const heading: TextStyle = {
    ...base,
    ...bold,
    fontSize: 16,
    lineHeight: 22,
    marginVertical: 4,
    paddingBottom: 0,
    borderBottomWidth: 0,
  };
  return {
    text: base,
    em: base,
    strong: { ...base, ...bold },
    strikethrough: base,
    link: {
      ...base,
      color: /^(#fff|white|rgba\(255, ?255, ?255)/i.test(color) ? color : '#007AFF',
      fontStyle: 'normal',
      textDecorationLine: 'underline',
    },
    li: base,
    codespan: { ...base, fontStyle: 'normal', fontWeight: 'normal', backgroundColor: '#E8EEF9' },
    codeText: { ...base, color: '#262224' },
    code: { padding: 8, borderRadius: 8, backgroundColor: '#E8EEF9' },
    paragraph: { paddingVertical: 3 },
    h1: { ...heading, fontSize: 18, lineHeight: 24 },
    h2: heading,
    h3: heading,
    h4: heading,
    h5: heading,
    h6: heading,
  };
};

interface Props {
  text: string;
  color: string;
}

/** Words with Markdown marks. */
export default function MarkdownText({ text, color }: Props) {
  const looks = useMemo(() => stylesIn(color), [color]);
  // It numbers its elements: begun anew for each text, those of a growing answer stay the same.
  const numbered = useRef<{ text: string; renderer: PakoRenderer }>(undefined);
  if (numbered.current?.text !== text) numbered.current = { text, renderer: new PakoRenderer() };
  const { renderer } = numbered.current;
  return <View>{useMarkdown(text, { styles: looks, renderer, colorScheme: 'light' })}</View>;
}

const styles = StyleSheet.create({
  picture: { width: 200, height: 200, borderRadius: 8 },
  table: { marginVertical: 6, borderWidth: 1, borderColor: '#CFD8E8', borderRadius: 8, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  head: { backgroundColor: '#E8EEF9' },
  cell: { paddingHorizontal: 5, paddingVertical: 4, borderWidth: 0.5, borderColor: '#CFD8E8' },
});
