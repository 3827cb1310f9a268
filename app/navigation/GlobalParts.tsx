import { useEffect, useState, type ComponentType } from 'react';
import DoveRenderDelay from '@/shared/components/layout/DoveRenderDelay';
import { sleep } from '@/utils/sleep';

const DELAY = 750;

const RETRY = 1000;

/** Without them nothing could even say that the connection is gone, so they are asked for until they come. */
const bring = (): Promise<typeof import('@/listeners/GlobalAccessComponent')> =>
  import('@/listeners/GlobalAccessComponent').catch(() => sleep(RETRY).then(bring));

/** The overlays and listeners of the whole app: they load and mount once the first screen has settled. */
function Late({ warm }: { warm: (() => Promise<void>)[] }) {
  const [Access, setAccess] = useState<ComponentType | null>(null);

  useEffect(() => {
    void bring().then((module) => {
      setAccess(() => module.default);
      // One after the other, so that a tap never waits behind all of them.
      void warm.reduce((before, load) => before.then(load).catch(() => {}), Promise.resolve());
    });
  }, [warm]);

  return Access && <Access />;
}

export default function GlobalParts(props: { warm: (() => Promise<void>)[] }) {
  return (
    <DoveRenderDelay delay={DELAY}>
      <Late {...props} />
    </DoveRenderDelay>
  );
}
