import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import KnownButton from '@/shared/components/buttons/KnownButton';
import MissionStep from '@/shared/components/mission/MissionStep';
import { NEAR, SCALE } from '@/shared/components/mission/seasonPicture';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useMyPassport } from '@/store/dove/selectors';
import { useCheckMoodBg, useCheckPassportBg } from '@/store/dove/season';
import { useKnown } from '@/store/known/useKnown';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { AppDimensions } from '@/theme/AppDimensions';
import type { ImageKey } from '@/theme/BaseImages';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

interface Talk {
  action: string;
  title: string;
  usePicture: () => string | undefined;
  orBanner?: true;
  pages: ImageKey[];
  /** What the last page's button leads to; without it that page has a button of its own. */
  act?: string;
  go: () => void;
}

const talks = {
  DoveCheckPassportScreen: {
    action: 'CHECK_PASSPORT',
    title: 'Kiểm tra hộ chiếu',
    usePicture: useCheckPassportBg,
    orBanner: true,
    pages: ['img_check_passport_talk_1', 'img_check_passport_talk_2', 'img_check_passport_talk_3'],
    go: () =>
      NavigatorUtil.replace('DoveHomeNavigateScreen', { screen: 'DovePassportScreen', params: undefined }),
  },
  DoveCheckMoodScreen: {
    action: 'CHECK_MOOD_JOURNEY',
    title: 'Checkmood',
    usePicture: useCheckMoodBg,
    pages: ['img_check_mood_talk_1', 'img_check_mood_talk_2'],
    act: 'Check mood ngay',
    go: () =>
      NavigatorUtil.navigate('DoveGainActionSheet', {
        type: 'DIEM_DANH',
        showWeekStatuses: false,
        step: 'CHECK_MOOD_JOURNEY',
      }),
  },
} satisfies Record<string, Talk>;

/** Who has no passport yet is only invited to look. */
function PassportButton({ onPress }: { onPress: () => void }) {
  const look = { onPress, height: 32, delta: 3 };
  // Who comes by a link hasn't been asked yet whether they have one.
  const waits = [useKnown(thunkGetDoveUser), useKnown(loadProfile)];
  const passport = useMyPassport();
  if (passport === null) return <DoveNegativeButton {...look} hideBanner title="Trải nghiệm ngay" />;
  return <KnownButton {...look} title="Kiểm tra hộ chiếu" waits={passport ? [] : waits} />;
}

/** A short talk with Pako, page by page, before a mission of the first journey. */
export default function TalkScreen({ route }: { route: { name: keyof typeof talks } }) {
  const talk: Talk = talks[route.name];
  const navigation = useNavigation();
  const { images } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const { handOn } = useMissionStep(talk.action);
  const [page, setPage] = useState(0);
  const isLast = page === talk.pages.length - 1;

  const go = () => {
    if (!navigation.isFocused()) return;
    handOn();
    talk.go();
  };
  const next = { title: 'Tiếp tục', onPress: () => setPage(page + 1) };
  const last = talk.act ? { title: talk.act, onPress: go } : undefined;

  return (
    <MissionStep
      high
      picture={talk.usePicture()}
      orBanner={talk.orBanner}
      title={talk.title}
      act={isLast ? last : next}
    >
      <ErrorableImage
        source={images[talk.pages[page]]}
        width={TALK}
        // Pako's feet meet the stage of the ground, whatever the phone's upper edge takes.
        style={[styles.talk, { marginTop: Math.max(8, STAGE - top - AppDimensions.heightHeader) }]}
      />
      {isLast && !talk.act && (
        <View style={styles.invitation}>
          <PassportButton onPress={go} />
        </View>
      )}
    </MissionStep>
  );
}

const TALK = 240 * SCALE * NEAR;
const STAGE = 144 * SCALE * NEAR;

const styles = StyleSheet.create({
  talk: { alignSelf: 'center' },
  invitation: { alignSelf: 'center', width: (Const.fullScreenWidth - 48) / 2, marginTop: 30 },
});
