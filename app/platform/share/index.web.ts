import { showAlert } from '../alert';
import type { ShareFacility } from './types';

/** A card with the text and a way to copy it stands in for the phone's share sheet. */
export const share: ShareFacility = {
  text: ({ message, title = 'Chia sẻ', url }) => {
    const words = url ? `${message}\n${url}` : message;
    return new Promise((done) =>
      showAlert(title, words, [
        {
          text: 'Sao chép',
          onPress: () => {
            void navigator.clipboard?.writeText(words).catch(() => {});
            done({ shared: true, app: 'clipboard' });
          },
        },
        { text: 'Đóng', onPress: () => done({ shared: false }) },
      ]),
    );
  },
};
