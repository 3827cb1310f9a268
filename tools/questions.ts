/** What an iPhone asks for the app, under its own names for the questions. */
export const vi = {
  NSCameraUsageDescription: 'Velkor cần máy ảnh để quét mã, chụp avatar, giấy tờ và gọi video.',
  NSMicrophoneUsageDescription: 'Velkor cần micro để bạn gọi thoại và gọi video.',
  NSPhotoLibraryUsageDescription: 'Velkor cần ảnh của bạn để đổi avatar và gửi trong trò chuyện.',
  NSPhotoLibraryAddUsageDescription: 'Velkor lưu ảnh và video bạn chọn vào thư viện ảnh.',
  NSContactsUsageDescription: 'Velkor cần danh bạ để bạn chọn người nhận và tìm bạn bè.',
  NSLocationWhenInUseUsageDescription: 'Velkor cần vị trí của bạn để tìm máy bán hàng gần nhất.',
  NSFaceIDUsageDescription: 'Velkor dùng Face ID để bạn đăng nhập bằng khuôn mặt.',
  NSMotionUsageDescription: 'Velkor nhận ra khi bạn lắc máy.',
};

/** The same where the phone speaks another language. */
export const en: typeof vi = {
  NSCameraUsageDescription:
    'Velkor needs the camera to scan codes, to photograph you and your papers, and for video calls.',
  NSMicrophoneUsageDescription: 'Velkor needs the microphone for your calls and video calls.',
  NSPhotoLibraryUsageDescription: 'Velkor needs your photos to change your avatar and to send them in chats.',
  NSPhotoLibraryAddUsageDescription: 'Velkor saves the photos and videos that you choose to your library.',
  NSContactsUsageDescription:
    'Velkor needs your contacts so that you can choose recipients and find friends.',
  NSLocationWhenInUseUsageDescription: 'Velkor needs your location to find the nearest vending machine.',
  NSFaceIDUsageDescription: 'Velkor uses Face ID so that you can log in with your face.',
  NSMotionUsageDescription: 'Velkor notices when you shake your phone.',
};
