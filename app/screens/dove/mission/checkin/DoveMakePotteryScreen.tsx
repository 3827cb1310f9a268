import { ScrollView, StyleSheet } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import MissionStep from '@/shared/components/mission/MissionStep';
import { CUT } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import { DoveActions } from '@/store/dove/DoveSlice';
import { thunkCompleteMission } from '@/store/dove/operations';
import * as season from '@/store/dove/season';
import { useAppDispatch } from '@/store/hooks';
import { once } from '@/utils/once';
import Slots from './Slots';
import { ACTS, useCheckin } from './useCheckin';

const KEY = 'pottery';
const SHAPE =
  'Bạn sẽ dùng tay hoặc bàn tay xoay để tạo hình cho bình, từ những đường nét mềm mại đến dáng vẻ hoàn hảo. Lúc này, sự khéo léo và sự sáng tạo sẽ quyết định vẻ đẹp của chiếc bình. Hãy tập trung, vì chỉ có 1 giờ để hoàn thành!';
const FIRE =
  'Bình gốm sau khi tạo hình sẽ được đem đi nung trong lò với nhiệt độ cao để cứng lại và có màu sắc đẹp. Sau khi hoàn thành lớp men trang trí, bình sẽ được nung thêm 1 lần nữa. Bước này cũng cần 1h để hoàn thành, bạn nhớ thời gian vào kiểm tra nhé!';

type Telling = [title: string, words: string];
/** What is told by the stages done: while the latest one needs its time, and afterwards. */
const TOLD: { waits: Telling; ready: Telling }[] = [
  {
    waits: ['', ''],
    ready: [
      'Chuẩn bị đất thôi nào',
      'Quy trình làm bình gốm được chia thành 3 giai đoạn: Chuẩn bị đất, tạo hình, nung bình gốm. Nhiệm vụ của bạn là hãy truy cập ứng dụng và thực hiện các bước đúng giờ nha! Mỗi bước cách nhau 1h, đừng để lỡ thời gian nhé!',
    ],
  },
  {
    waits: [
      'Đang chuẩn bị đất...',
      'Bạn cần chọn loại đất sét phù hợp và trộn đều với nước, nhào nặn đến khi đất đạt độ dẻo nhất định. Thời gian dành cho công đoạn này là 1 giờ! Hãy thực hiện bước tiếp theo sau 1h nhé!',
    ],
    ready: ['Tạo hình thôi nào', SHAPE],
  },
  { waits: ['Đang tạo hình bình...', SHAPE], ready: ['Chuẩn bị nung thôi nào', FIRE] },
  {
    waits: ['Đang nung bình...', FIRE],
    ready: [
      'Đã hoàn thành làm bình gốm rồiii',
      'Ta-da, chiếc bình gốm xinh đẹp của chúng ta đã hoàn thành! Chúc mừng bạn đã vượt qua thử thách "Khéo tay hay làm” một cách xuất sắc!',
    ],
  },
];

/** A vase in three stages: clay, form and fire. */
export default function DoveMakePotteryScreen() {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const { mission } = useMissionStep('CULTURE_JOURNEY_17');
  const { done, left, part } = useCheckin('checkinMakeBottery', 'timeDiffRoastTurkey');
  const busy = useBusy(KEY);
  const grounds = [
    season.useCheckinMakeBotteryBg(),
    season.useCheckinMakeBotteryBg1(),
    season.useCheckinMakeBotteryBg2(),
  ];
  const pictures = [
    { on: season.useCheckinMakeBotteryActive1(), off: season.useCheckinMakeBotteryInactive1() },
    { on: season.useCheckinMakeBotteryActive2(), off: season.useCheckinMakeBotteryInactive2() },
    { on: season.useCheckinMakeBotteryActive3(), off: season.useCheckinMakeBotteryInactive3() },
  ];
  const waits = left > 0;
  const finished = done >= ACTS && !waits;
  const [title, words] = TOLD[done][waits ? 'waits' : 'ready'];
  const ground = grounds[done < 2 ? 0 : finished ? 2 : 1];

  const finish = () =>
    once(KEY, async () => {
      if (mission) await dispatch(thunkCompleteMission({ missionId: mission.missionId }));
      later(() => NavigatorUtil.goBack());
    });

  return (
    <MissionStep
      low
      picture={grounds[0] && ground}
      orBanner={!grounds[0]}
      title=""
      label={mission?.name}
      act={
        finished
          ? { title: 'Hoàn thành', busy, onPress: () => void finish() }
          : { title: 'Làm ngay', disabled: waits, onPress: () => dispatch(DoveActions.makeBottery()) }
      }
    >
      <ScrollView
        style={styles.told}
        contentContainerStyle={styles.words}
        showsVerticalScrollIndicator={false}
      >
        <AppText color="#FFFFFF" center style={styles.line}>
          {words}
        </AppText>
      </ScrollView>
      <Slots
        words={title}
        pictures={pictures}
        done={waits ? done - 1 : done}
        working={waits ? { place: done - 1, part } : undefined}
      />
    </MissionStep>
  );
}

/** There the words come close to two shelves with vases, or cover them whole. */
const SHORT = CUT > 0;

const styles = StyleSheet.create({
  told: {
    flexGrow: 0,
    flexShrink: 1,
    marginHorizontal: 20,
    borderRadius: 20,
    backgroundColor: SHORT ? '#2D1044' : 'rgba(27,10,56,0.62)',
  },
  words: SHORT ? { padding: 10, minHeight: 92, justifyContent: 'center' } : { padding: 14 },
  line: SHORT ? { fontSize: 13, lineHeight: 18 } : { lineHeight: 21 },
});
