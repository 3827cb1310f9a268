import { useEffect, useState } from 'react';
import type { CaptureRun } from '@/services/appBridge';
import { withPictures } from '@/theme/withPictures';
import { IdentityCaptureRef } from '../dialog/overlayRefs';
import { lazyPart } from '../layout/lazyPart';

const IdentityCapture = lazyPart(withPictures(() => import('./IdentityCapture')));

/** Mounted once: opens the app's own capture where the vendor's module is missing. */
export default function IdentityCaptureHost() {
  const [run, setRun] = useState<CaptureRun | null>(null);
  useEffect(() => {
    IdentityCaptureRef.current = { show: setRun };
    return () => {
      IdentityCaptureRef.current = null;
    };
  }, []);
  return run && <IdentityCapture {...run} onClose={() => setRun(null)} />;
}
