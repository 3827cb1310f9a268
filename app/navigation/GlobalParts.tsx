import { useEffect } from 'react';
import { whenGone } from '@/platform/codeFiles';
import DoveRenderDelay from '@/shared/components/layout/DoveRenderDelay';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import { withPictures } from '@/theme/withPictures';
import { afterInteractions } from '@/utils/afterInteractions';
import { offerRelease } from './offerRelease';

const DELAY = 750;

/** The overlays and listeners of the whole app. Without them nothing could even say that the connection is gone. */
const Access = lazyPart(withPictures(() => import('@/listeners/GlobalAccessComponent')));

whenGone(offerRelease);

/** What nobody looks at yet waits until the thumb rests. */
const atRest = () => new Promise<void>((done) => void afterInteractions(done));

interface Props {
  warm: (() => Promise<unknown>)[];
}

function Late({ warm }: Props) {
  useEffect(() => {
    // One after the other, so that a tap never waits behind all of them.
    void warm.reduce(
      (before, load) =>
        before
          .then(atRest)
          .then(load)
          .catch(() => {}),
      Access.load() as Promise<unknown>,
    );
  }, [warm]);
  return <Access />;
}

/** What nobody needs at once loads and mounts when the first screen has settled. */
export default function GlobalParts(props: Props) {
  return (
    <DoveRenderDelay delay={DELAY}>
      <Late {...props} />
    </DoveRenderDelay>
  );
}
