import RenderHTML, {
  defaultHTMLElementModels,
  type Element,
  type MixedStyleDeclaration,
  type RenderHTMLProps,
} from '@native-html/render';
import { useMemo } from 'react';
import { openAddress } from '@/platform/openAddress';
import { appBridge } from '@/services/appBridge';
import { face, Font } from '@/theme/Font';
import { isUrl } from '@/utils/isUrl';

interface Props {
  html: string;
  /** Of the text; pictures are no wider. */
  width: number;
  style?: MixedStyleDeclaration;
  /** Follows a link; the phone does it unless somebody else is named. */
  onLink?: (address: string) => void;
  /** Who wrote it: a partner, unless our servers did. */
  writer?: 'ours' | 'page';
}

const FONTS = Object.values(Font);
const BASE: MixedStyleDeclaration = {
  color: '#000000',
  fontFamily: Font.regular,
  fontSize: 16,
  lineHeight: 25,
};
const bold: MixedStyleDeclaration = face('semiBold');
const heading: MixedStyleDeclaration = { ...bold, fontSize: 18, marginTop: 0, marginBottom: 8 };
const plain: MixedStyleDeclaration = { fontSize: '1em' };
const cell: MixedStyleDeclaration = { flexGrow: 1, flexShrink: 1, flexBasis: 0, paddingRight: 8 };
const TAGS: Record<string, MixedStyleDeclaration> = {
  h1: heading,
  h2: heading,
  h3: heading,
  h4: heading,
  h5: heading,
  h6: heading,
  small: plain,
  big: plain,
  // Columns share the page's width.
  tr: { flexDirection: 'row', marginBottom: 6 },
  td: cell,
  th: { ...cell, ...bold },
  b: bold,
  strong: bold,
  p: { marginTop: 0, marginBottom: 10 },
};

/** Partners write for wide pages: here all of it has one size, and nothing is wider than the page. */
const IGNORED: RenderHTMLProps['ignoredStyles'] = [
  'fontFamily',
  'fontSize',
  'lineHeight',
  'letterSpacing',
  'width',
  'minWidth',
  'maxWidth',
  'height',
  'minHeight',
  'maxHeight',
  'marginLeft',
  'marginRight',
  'paddingLeft',
  'paddingRight',
  'left',
  'right',
  'top',
];

const UNSEEN = ['script', 'style', 'noscript', 'template'];

/** The library leaves out what tags say that it doesn't know: old ones, and those of word processors. */
const visitors = {
  onElement(element: Element) {
    const { tagName } = element;
    if (tagName in defaultHTMLElementModels || UNSEEN.includes(tagName)) return;
    element.tagName = tagName === 'center' ? 'div' : 'span';
  },
};

const FOR_PHONE = /^(tel|sms|mailto):/i;

/** A page goes to whoever reads it, a number to the phone, the app's own link to the app; nothing else is followed. */
function follow(address: string, openPage: (address: string) => void, writer: Props['writer']) {
  if (isUrl(address)) openPage(address);
  else if (FOR_PHONE.test(address)) openAddress(address);
  else if (address.startsWith('velkor:')) appBridge.NavigatorUtil?.gotoDeepLink(address, writer);
}

/** Text that a server has written as HTML. No script of it runs. */
export default function HtmlText({ html, width, style, onLink = openAddress, writer = 'page' }: Props) {
  const source = useMemo(() => ({ html }), [html]);
  const base = useMemo(() => ({ ...BASE, ...style }), [style]);
  const renderers = useMemo(
    () => ({
      a: {
        onPress: (_: unknown, address: string, { href = address }: { href?: string }) =>
          follow(href.trim(), onLink, writer),
      },
    }),
    [onLink, writer],
  );
  return (
    <RenderHTML
      source={source}
      contentWidth={width}
      computeEmbeddedMaxWidth={(available) => Math.min(available, width)}
      systemFonts={FONTS}
      baseStyle={base}
      tagsStyles={TAGS}
      ignoredStyles={IGNORED}
      domVisitors={visitors}
      emSize={base.fontSize as number}
      renderersProps={renderers}
    />
  );
}
