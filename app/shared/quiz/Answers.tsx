import type { ComponentProps } from 'react';
import { Animated } from 'react-native';
import Option, { answersStyle, tightAnswers } from './Option';
import type { QuestionLike, QuizView } from './QuizRun';
import { isAnswering, optionState } from './readQuiz';

interface Props extends Pick<ComponentProps<typeof Option>, 'face' | 'ground' | 'isTight'> {
  quiz: QuizView<unknown, QuestionLike> & { run: { pick: (key: string) => void } };
  style?: ComponentProps<typeof Animated.View>['style'];
}

/** The answers of the question, one of which is right. */
export default function Answers({ quiz, style, ...looks }: Props) {
  const { run, question } = quiz;
  return (
    <Animated.View role="radiogroup" style={[answersStyle, looks.isTight && tightAnswers, style]}>
      {Object.entries(question?.options ?? {}).map(([key, words], place) => (
        <Option
          key={key}
          place={place}
          label={words}
          state={optionState(quiz, key)}
          onPress={isAnswering(quiz) ? () => run.pick(key) : undefined}
          {...looks}
        />
      ))}
    </Animated.View>
  );
}
