import { useEffect, useState } from 'react';
import { appBridge, type CaptureRun } from '@/services/appBridge';
import { withPictures } from '@/theme/withPictures';
import { lazyPart } from '../layout/lazyPart';

const IdentityCapture = lazyPart(withPictures(() => import('./IdentityCapture')));

/** Mounted once: opens the app's own capture where the vendor's module is missing. */
export default function IdentityCaptureHost() {
  const [run, setRun] = useState<CaptureRun | null>(null);
  useEffect(() => {
    appBridge.identityCapture = (next) => setRun(next);
    return () => {
      appBridge.identityCapture = undefined;
    };
  }, []);
  return run && <IdentityCapture {...run} onClose={() => setRun(null)} />;
}
