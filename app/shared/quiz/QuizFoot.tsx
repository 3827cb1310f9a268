import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import DovePrimaryButton from '../components/buttons/DovePrimaryButton';
import Spoken from '../components/text/Spoken';
import type { QuestionLike, QuizView } from './QuizRun';
import { isAnswering } from './readQuiz';

interface Props {
  quiz: QuizView<unknown, QuestionLike> & { run: { answer: () => unknown; retry: () => unknown } };
  /** Of the button that sends an answer. */
  title: string;
  /** The way out when there is no quiz to ask for again. */
  instead?: { title: string; onPress: () => void };
  /** Of words, where something bright passes behind them. */
  ground?: string;
}

/** The next step of a quiz. Over it stands that an answer didn't leave, or wasn't taken. */
export default function QuizFoot({ quiz, title, instead, ground }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { run, stage, question, unsent, refused, ready } = quiz;
  const answering = isAnswering(quiz);
  return (
    <View style={[styles.foot, { marginBottom: bottom + 16 }]}>
      {unsent && (
        <Spoken color="#FFE98A" center style={[styles.unsent, { backgroundColor: ground }]}>
          {refused ? 'Câu trả lời này không được nhận.' : 'Câu trả lời chưa gửi được, bấm lại nha!'}
        </Spoken>
      )}
      {stage === 'failed' ? (
        <DovePrimaryButton
          height={48}
          delta={3}
          title={instead?.title ?? 'Thử lại'}
          onPress={instead?.onPress ?? (() => void run.retry())}
        />
      ) : question ? (
        <DovePrimaryButton
          height={48}
          delta={3}
          title={title}
          busy={!answering}
          disabled={answering && !ready}
          onPress={() => void run.answer()}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { marginHorizontal: 20, minHeight: 52 },
  unsent: { alignSelf: 'center', marginBottom: 8, paddingHorizontal: 12, borderRadius: 12 },
});
