import { Const } from '@/constants/Const';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import ScrollPage from '@/shared/components/layout/ScrollPage';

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
  if (typeof html !== 'string' || !html.trim()) return null;
  return (
    <ScrollPage>
      <HtmlText html={html} width={Const.fullScreenWidth - 2 * SIDE} style={LOOK} onLink={onLink} />
    </ScrollPage>
  );
}
