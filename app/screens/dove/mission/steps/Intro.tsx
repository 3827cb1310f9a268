import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import MissionStep from '@/shared/components/mission/MissionStep';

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
  onPress: () => void;
}

/** The first picture of a step. The whole screen leads on. */
export default function Intro({ picture, next, onPress }: Props) {
  return (
    <MissionStep picture={picture} next={next}>
      <Pressable role="button" aria-label="Tiếp tục" style={StyleSheet.absoluteFill} onPress={onPress} />
    </MissionStep>
  );
}
