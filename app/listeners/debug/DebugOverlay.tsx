import { useEffect, useState, type ComponentType } from 'react';
import { shake } from '@/platform/shake';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useDevSwitch } from '@/store/app/selectors';

/** A shake of the phone shows the requests of the app, where the remote configuration lets developers in. */
export default function DebugOverlay() {
  const allowed = useDevSwitch();
  const [visible, setVisible] = useState(false);
  const [Window, setWindow] = useState<ComponentType<{ onHide: () => void }> | null>(null);

  const open = useEffectEvent(() => {
    setVisible(true);
    if (!Window) void import('./DebugWindow').then((module) => setWindow(() => module.default));
  });
  useEffect(() => (allowed ? shake.listen(() => open()) : undefined), [allowed]);

  return visible && Window ? <Window onHide={() => setVisible(false)} /> : null;
}
