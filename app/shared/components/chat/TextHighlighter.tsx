import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';

interface Props extends TextProps {
  textToHighlight: string;
  searchWords: string[];
  /** Applied to the text and to each word before they are compared. It has to keep the places of the letters. */
  sanitize?: (text: string) => string;
  highlightStyle?: StyleProp<TextStyle>;
}

type Range = [start: number, end: number];

/** Where words occur in a text: in order, overlapping ones joined. */
export function findRanges(
  text: string,
  words: string[],
  sanitize: (text: string) => string = (same) => same,
): Range[] {
  const held = sanitize(text).toLowerCase();
  const found: Range[] = [];
  for (const word of words) {
    const wanted = sanitize(word).toLowerCase();
    if (!wanted) continue;
    for (let at = held.indexOf(wanted); at >= 0; at = held.indexOf(wanted, at + wanted.length))
      found.push([at, at + wanted.length]);
  }
  const joined: Range[] = [];
  for (const [start, end] of found.sort(([a], [b]) => a - b)) {
    const last = joined.at(-1);
    if (last && start < last[1]) last[1] = Math.max(last[1], end);
    else joined.push([start, end]);
  }
  return joined;
}

/** A text in which the words of a search are marked. */
export default function TextHighlighter(props: Props) {
  const { textToHighlight: text, searchWords, sanitize, highlightStyle, ...more } = props;
  let from = 0;
  const pieces = findRanges(text, searchWords, sanitize).flatMap(([start, end]) => {
    const before = text.slice(from, start);
    from = end;
    return [
      before,
      <Text key={start} style={highlightStyle}>
        {text.slice(start, end)}
      </Text>,
    ];
  });
  return (
    <Text {...more}>
      {pieces}
      {text.slice(from)}
    </Text>
  );
}
