import { showAlert } from '../alert';
import type { CallScreen } from './types';

let allowed = false;

/** The browser has no call screen: an alert plays the phone's question. */
export const callScreen: CallScreen = {
  isAllowed: () => Promise.resolve(allowed),
  allow: () =>
    new Promise((answer) => {
      const choose = (next: boolean) => () => {
        allowed = next;
        answer(next);
      };
      showAlert(
        'Velkor xin cấp quyền',
        'Velkor cần cấp quyền này để thực hiện cuộc gọi miễn phí. Đồng ý nhé!',
        [
          { text: 'Để sau', onPress: choose(false) },
          { text: 'OK', onPress: choose(true) },
        ],
        { cancelable: false },
      );
    }),
};
