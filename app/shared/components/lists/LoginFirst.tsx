import { appBridge } from '@/services/appBridge';
import Notice from './Notice';

interface Props {
  /** What the login is for. */
  message?: string;
  /** On a blue ground words are white. */
  onBlue?: boolean;
}

/** In the place of what only somebody with a login has. The login leads back here. */
export default function LoginFirst({ message = 'Bạn cần đăng nhập để xem phần này.', onBlue }: Props) {
  return (
    <Notice
      message={message}
      act="Đăng nhập"
      onBlue={onBlue}
      onPress={() => appBridge.NavigatorUtil?.logInFirst()}
    />
  );
}
