import { useLoginMissing } from '../layout/useLoginMissing';
import LoginFirst from './LoginFirst';
import Notice from './Notice';

interface Props {
  /** What is missing, and what the user can do. */
  message: string;
  onAgain: () => void;
  /** What the button says. */
  act?: string;
  /** On a blue ground words are white. */
  onBlue?: boolean;
  /** Guests may see it, too: without it they are asked to log in, unless the line is to blame. */
  open?: boolean;
}

/** In the place of what couldn't be loaded. */
export default function LoadFailed({ message, onAgain, act = 'Thử lại', onBlue, open }: Props) {
  if (useLoginMissing(open)) return <LoginFirst onBlue={onBlue} />;
  return <Notice message={message} act={act} onPress={onAgain} onBlue={onBlue} />;
}
