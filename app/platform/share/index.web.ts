import { showAlert } from '../alert';
import type { ShareFacility } from './types';

/** A card with the text and a way to copy it stands in for the phone's share sheet. */
export const share: ShareFacility = {
  text: ({ message, title = 'Chia sẻ' }) =>
    new Promise((done) =>
      showAlert(title, message, [
        {
          text: 'Sao chép',
          onPress: () => {
            void navigator.clipboard?.writeText(message).catch(() => {});
            done({ shared: true, app: 'clipboard' });
          },
        },
        { text: 'Đóng', onPress: () => done({ shared: false }) },
      ]),
    ),
};
