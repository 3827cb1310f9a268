import { Text, type StyleProp, type TextStyle } from 'react-native';

/** A comma or a bracket after an address isn't part of it. */
const ADDRESS = /\b(?:https?:\/\/|www\.)[^\s<>"]*[^\s<>".,;:!?)\]]/gi;

/** Phones write the first letter of a message large. */
const fullAddress = (link: string) => (/^http/i.test(link) ? link : `https://${link}`);

/** Nobody writes more. Thousands would hold a phone up for seconds. */
const MOST = 200;

function linksIn(text: string) {
  const links = text.match(ADDRESS) ?? [];
  return links.length > MOST ? [] : links;
}

export const addressesIn = (text: string) => linksIn(text).map(fullAddress);

interface Props {
  children: string;
  /** The words have been read aloud, as the name of what they stand in; the links are still there. */
  isNamed?: boolean;
  onLink: (address: string) => void;
  linkStyle?: StyleProp<TextStyle>;
}

/** The words of a text, inside of another one. Web addresses among them can be opened. */
export default function LinkedText({ children, isNamed, onLink, linkStyle }: Props) {
  // Servers send a number now and then.
  const text = String(children);
  const links = linksIn(text);
  if (!links.length) return text;
  return text.split(ADDRESS).map((piece, i) => [
    isNamed && piece ? (
      <Text key={`words ${i}`} aria-hidden>
        {piece}
      </Text>
    ) : (
      piece
    ),
    links[i] && (
      <Text key={i} accessibilityRole="link" style={linkStyle} onPress={() => onLink(fullAddress(links[i]))}>
        {links[i]}
      </Text>
    ),
  ]);
}
