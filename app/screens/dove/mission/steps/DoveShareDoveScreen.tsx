import { useRef, useState } from 'react';
import { Const } from '@/constants/Const';
import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { device } from '@/platform/device';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import MissionStep from '@/shared/components/mission/MissionStep';
import { tellFriends } from '@/shared/tellFriends';
import { useConfig } from '@/store/app/selectors';
import { useShareDove1Bg, useShareDoveBg2 } from '@/store/dove/season';
import { isJSONStringified } from '@/utils/isJSONStringified';

const NEEDED = 2;

/** Names of which one must stand in an iPhone's activity type. */
const readNames = (value: unknown): string[] =>
  isJSONStringified(value) ? Object.values(JSON.parse(value as string) as object).map(String) : [];

/** Share the app twice in one visit. Only an iPhone tells with whom. */
export default function DoveShareDoveScreen() {
  const { mission, handOn, complete } = useMissionStep('SHARE_DOVE');
  const names = readNames(useConfig().socialNetworkActivityType);
  const pictures = [useShareDove1Bg(), useShareDoveBg2()];
  const [started, setStarted] = useState(false);
  const counted = useRef<(string | null)[]>([]);
  const [open, setOpen] = useState(false);

  if (!started) {
    return (
      <MissionStep
        picture={pictures[0]}
        next={pictures[1]}
        title=""
        onward
        label={mission?.name}
        act={{ title: 'Tiếp tục', onPress: () => setStarted(true) }}
      />
    );
  }

  const invite = async () => {
    handOn();
    setOpen(true);
    const result = await tellFriends({
      message: 'Khám phá bản thân qua ứng dụng Velkor\nCùng nhiều tiện ích và tính năng độc quyền',
      url: Const.downloadLink,
    });
    setOpen(false);
    const app = result?.app?.toLowerCase() ?? '';
    const counts =
      result?.shared && (device.os === 'android' || (app && names.some((name) => app.includes(name))));
    if (!counts) {
      return showDoveNotificationDialog({
        title: 'Opps',
        message: 'Bạn chưa hoàn thành nhiệm vụ rồi',
        confirmText: 'Thử lại',
      });
    }
    counted.current.push(device.os === 'android' ? null : result.app!);
    if (counted.current.length < NEEDED) {
      return showDoveNotificationDialog({
        title: 'Chúc mừng',
        message: 'Còn 1 lần nữa nha',
        confirmText: 'Okayy',
      });
    }
    if (!complete(counted.current)) NavigatorUtil.goBack();
  };

  return (
    <MissionStep
      picture={pictures[1]}
      title=""
      onward
      label={mission?.name}
      other={{ title: 'Quay lại', onPress: () => NavigatorUtil.goBack() }}
      act={{ title: 'Thực hiện ngay', busy: open, onPress: () => void invite() }}
    />
  );
}
