import { useEffect, useState } from 'react';
import MissionStep from '@/shared/components/mission/MissionStep';
import TapOn from './TapOn';

const LONGEST = 5000;

/** Whether a step still shows its first picture: it goes by a tap, or by itself. `open` false skips it. */
export function useIntro(open = true) {
  const [intro, setIntro] = useState(open);
  useEffect(() => {
    if (!intro) return undefined;
    const timer = setTimeout(() => setIntro(false), LONGEST);
    return () => clearTimeout(timer);
  }, [intro]);
  return [intro, () => setIntro(false)] as const;
}

interface Props {
  picture?: string;
  /** The picture that follows: it loads meanwhile. */
  next?: string;
  /** Its words stand at its foot. */
  low?: boolean;
  onPress: () => void;
}

/** The first picture of a step. The whole screen leads on. */
export default function Intro({ onPress, ...picture }: Props) {
  return (
    <MissionStep {...picture}>
      <TapOn label="Tiếp tục" onPress={onPress} />
    </MissionStep>
  );
}
