/*
 * Plays a pet's acts in an endless round while it is in view. The index in act picks a name and a
 * duration; the name selects the animation of the skeleton or the address of the film, and a timer
 * moves the index on. A skeleton is preferred, and the film is the other way to draw the same act.
 */
import { useEffect, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useInView } from '@/hooks/useInView';
import Lottie from '@/platform/lottie';
import type { Costume } from '@/shared/components/mascot/choosePakoDrawing';
import DoveSpine2dView from '@/shared/components/mascot/DoveSpine2dView';
import { getLottieJsonObject } from '@/shared/components/mascot/getLottieJsonObject';
import { useDovePet } from '@/store/dove/selectors';
import { untilHere } from '@/utils/untilHere';

/** What the pet does, and for how long: it rests, then greets or jumps in turns. */
const ACTS = [
  ['IDLE', 5000],
  ['HI', 2000],
  ['IDLE', 5000],
  ['JUMP', 2000],
] as const;

interface Props {
  /** The pet to show; the mascot's own without it. */
  item?: Costume | null;
  style?: StyleProp<ViewStyle>;
}

/** The earlier pet beside the mascot, which moves by itself. */
export default function DovePet({ item, style }: Props) {
  const own = useDovePet() as Costume | null | undefined;
  // Null and undefined both fall back to the pet from the store.
  const pet = item ?? own;
  const inView = useInView();
  const [act, setAct] = useState(0);
  const [name, duration] = ACTS[act];
  const url = pet?.image?.find((one) => one.name === name)?.url;
  const [film, setFilm] = useState<object | null>(null);
  useEffect(() => {
    if (!inView) return undefined;
    // After index 3 comes (3 + 1) % 4 = 0, so a round takes 14 seconds. Leaving the view clears
    // the timer but keeps the index; on return the current act gets its whole duration again.
    const timer = setTimeout(() => setAct((act + 1) % ACTS.length), duration);
    return () => clearTimeout(timer);
  }, [inView, act, duration]);
  useEffect(() => untilHere(() => getLottieJsonObject(url, 'DOVE_PET'), setFilm), [url]);

  const skeleton = pet?.spine2d?.[0];
  // Stands below the hooks, which must run in the same order on each render, with or without a
  // pet.
  if (!pet) return null;
  return (
    <View accessibilityRole="image" accessibilityLabel="Pet" style={[{ width: 100, height: 100 }, style]}>
      {skeleton?.jsonUrl && skeleton.atlasUrl ? (
        <DoveSpine2dView
          skeletonUrl={skeleton.jsonUrl}
          atlasUrl={skeleton.atlasUrl}
          animation={name}
          style={{ flex: 1 }}
        />
      ) : (
        film && <Lottie source={film} autoPlay loop style={{ flex: 1 }} />
      )}
    </View>
  );
}
