import { useAppTheme } from '@/theme/useAppTheme';
import Avatar, { type AvatarProps } from './Avatar';
import { showDoveConfirmDialog, showDoveNotificationDialog } from '../dialog/dialogs';

const dialogs = { confirm: showDoveConfirmDialog, notify: showDoveNotificationDialog };

export default function DoveAvatarPicker(props: AvatarProps) {
  const { images } = useAppTheme();
  return <Avatar {...props} otherwise={images.dove_img_default_avatar} dialogs={dialogs} />;
}
