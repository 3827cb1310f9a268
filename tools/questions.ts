import { enTranslations } from '../app/i18n/en';
import { viTranslations } from '../app/i18n/vi';

/** What an iPhone asks for the app, under its own names for the questions. */
export const vi = {
  NSCameraUsageDescription: 'Velkor cần máy ảnh để quét mã, chụp avatar, giấy tờ và gọi video.',
  NSMicrophoneUsageDescription: 'Velkor cần micro để bạn gọi điện và gọi video.',
  NSPhotoLibraryUsageDescription:
    'Velkor cần ảnh của bạn để đổi avatar, gửi trong chat, thêm vào lịch hẹn và đọc mã QR của SIM.',
  NSPhotoLibraryAddUsageDescription: 'Velkor lưu ảnh và video bạn chọn vào thư viện ảnh.',
  // An Android phone's question has no words, so the app says the same before it.
  NSContactsUsageDescription: viTranslations.request_contact_access,
  NSLocationWhenInUseUsageDescription: 'Velkor cần vị trí của bạn để tìm máy bán hàng gần nhất.',
  NSFaceIDUsageDescription: 'Velkor dùng Face ID để bạn đăng nhập bằng khuôn mặt.',
  NSMotionUsageDescription:
    'Velkor dùng cảm biến chuyển động để mở nhật ký kết nối cho người phát triển khi bạn lắc máy.',
};

/** The same where the phone speaks another language. */
export const en: typeof vi = {
  NSCameraUsageDescription:
    'Velkor needs the camera to scan codes, to photograph you and your papers, and for video calls.',
  NSMicrophoneUsageDescription: 'Velkor needs the microphone for your calls and video calls.',
  NSPhotoLibraryUsageDescription:
    'Velkor needs your photos to change your avatar, to send them in chats, to add them to meetings and to read the QR code of a SIM.',
  NSPhotoLibraryAddUsageDescription: 'Velkor saves the photos and videos that you choose to your library.',
  NSContactsUsageDescription: enTranslations.request_contact_access,
  NSLocationWhenInUseUsageDescription: 'Velkor needs your location to find the nearest vending machine.',
  NSFaceIDUsageDescription: 'Velkor uses Face ID so that you can log in with your face.',
  NSMotionUsageDescription:
    'Velkor uses the motion sensor to open the connection log for developers when you shake your phone.',
};
