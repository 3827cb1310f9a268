import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useAppTheme } from '@/theme/useAppTheme';
import Lifeline from './Lifeline';
import type { QuestionLike, QuizView } from './QuizRun';
import { helpsOf } from './readQuiz';

interface Help {
  name: string;
  picture: ImageSourcePropType;
}

/** Another question, fewer answers, double points. */
export type Helps = (can: ReturnType<typeof helpsOf>) => [Help, Help, Help];

interface Props {
  quiz: QuizView<unknown, QuestionLike> & {
    run: { swap: () => unknown; halve: () => unknown; wish: () => void };
  };
  /** So long double points can be wished for. */
  seconds?: number;
  /** The stars, unless the quiz has its own. */
  helps?: Helps;
  size?: number;
  /** Pictures alone, where the question needs the room. */
  isSmall: boolean;
}

/** The three helps of a quiz, side by side. */
export default function Lifelines({ quiz, seconds, helps, size, isSmall }: Props) {
  const { images } = useAppTheme();
  const { run, luckyTaken, luckyUntil } = quiz;
  const stars: Helps = () => [
    { name: 'Ngôi sao xanh', picture: images.img_bts2024_blue_star },
    { name: 'Thiên thần Pako', picture: images.img_bts2024_pako_star },
    {
      name: 'Ngôi sao hy vọng',
      picture: luckyTaken ? images.img_bts2024_lucky_star_used : images.img_bts2024_lucky_star,
    },
  ];
  const can = helpsOf(quiz);
  const [swap, halve, wish] = (helps ?? stars)(can);
  return (
    <View style={styles.row}>
      <Lifeline {...swap} open={can.swap} size={size} isSmall={isSmall} onPress={() => void run.swap()} />
      <Lifeline {...halve} open={can.halve} size={size} isSmall={isSmall} onPress={() => void run.halve()} />
      <Lifeline
        {...wish}
        open={can.wish}
        taken={luckyTaken}
        until={luckyTaken ? null : luckyUntil}
        seconds={seconds}
        size={size}
        isSmall={isSmall}
        onPress={run.wish}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', marginHorizontal: 20 } });
