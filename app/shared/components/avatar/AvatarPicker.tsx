import { useThemeName } from '@/theme/useThemeName';
import { getImage } from '@/theme/getImage';
import Avatar, { type AvatarProps } from './Avatar';
import { showConfirmDialog, showNotificationDialog } from '../dialog/classicDialogs';

const dialogs = { confirm: showConfirmDialog, notify: showNotificationDialog };

/** The avatar of the classic presentation. */
export default function AvatarPicker(props: AvatarProps) {
  return <Avatar {...props} otherwise={getImage(useThemeName(), 'imgDefaultAvatar')} dialogs={dialogs} />;
}
