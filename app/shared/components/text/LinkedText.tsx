import { Text, type StyleProp, type TextStyle } from 'react-native';

/** A comma or a bracket after an address isn't part of it. */
const ADDRESS = /\b(?:https?:\/\/|www\.)[^\s<>"]*[^\s<>".,;:!?)\]]/gi;

interface Props {
  children: string;
  onLink: (address: string) => void;
  linkStyle?: StyleProp<TextStyle>;
}

/** The words of a text, inside of another one. Web addresses among them can be opened. */
export default function LinkedText({ children, onLink, linkStyle }: Props) {
  // Servers send a number now and then.
  const text = String(children);
  const links = text.match(ADDRESS) ?? [];
  return text.split(ADDRESS).map((piece, i) => [
    piece,
    links[i] && (
      <Text
        key={i}
        accessibilityRole="link"
        style={linkStyle}
        onPress={() => onLink(links[i].startsWith('http') ? links[i] : `https://${links[i]}`)}
      >
        {links[i]}
      </Text>
    ),
  ]);
}
