import { Const } from '@/constants/Const';
import { tellFriends } from '@/shared/tellFriends';

/** Lets the user tell friends where to get the app. */
export const inviteToVelkor = () =>
  void tellFriends({
    message: `Cài đặt Velkor ngay để nhận ngập tràn ưu đãi. Tải ngay tại đây: ${Const.downloadLink}`,
  });
