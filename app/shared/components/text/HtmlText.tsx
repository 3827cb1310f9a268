import RenderHTML, { type MixedStyleDeclaration } from '@native-html/render';
import { useMemo } from 'react';
import { openAddress } from '@/platform/openAddress';
import { Font } from '@/theme/Font';
import { isUrl } from '@/utils/isUrl';

interface Props {
  html: string;
  /** Of the text; pictures are no wider. */
  width: number;
  style?: MixedStyleDeclaration;
  /** Follows a link; the phone does it unless somebody else is named. */
  onLink?: (address: string) => void;
}

const FONTS = Object.values(Font);
const BASE: MixedStyleDeclaration = {
  color: '#000000',
  fontFamily: Font.regular,
  fontSize: 16,
  lineHeight: 25,
};
const bold: MixedStyleDeclaration = { fontFamily: Font.semiBold, fontWeight: 'normal' };
const heading: MixedStyleDeclaration = { ...bold, fontSize: 18, marginTop: 0, marginBottom: 8 };
const TAGS: Record<string, MixedStyleDeclaration> = {
  h1: heading,
  h2: heading,
  h3: heading,
  b: bold,
  strong: bold,
  p: { marginTop: 0, marginBottom: 10 },
};

/** Text that a server has written as HTML. No script of it runs. */
export default function HtmlText({ html, width, style, onLink = openAddress }: Props) {
  const source = useMemo(() => ({ html }), [html]);
  const base = useMemo(() => ({ ...BASE, ...style }), [style]);
  const renderers = useMemo(
    () => ({ a: { onPress: (_: unknown, address: string) => isUrl(address) && onLink(address) } }),
    [onLink],
  );
  return (
    <RenderHTML
      source={source}
      contentWidth={width}
      computeEmbeddedMaxWidth={(available) => Math.min(available, width)}
      systemFonts={FONTS}
      baseStyle={base}
      tagsStyles={TAGS}
      renderersProps={renderers}
    />
  );
}
