import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import MissionStep from '@/shared/components/mission/MissionStep';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import { useDoveConfig } from '@/store/dove/selectors';
import * as season from '@/store/dove/season';

interface Story {
  usePages: () => string[];
  /** An opener's small button; a closing story has one over the whole width. */
  small?: true;
  /** After the last page. */
  end: (mission: JourneyMission | undefined, config: Record<string, unknown>) => void;
}

const toTheQuiz: Story['end'] = (mission) => NavigatorUtil.replace('DoveQuizRuleScreen', { mission });
const toTheMap: Story['end'] = () => NavigatorUtil.navigate('DoveJourneyMissionScreen');

const stories = {
  DoveStartChristmasScreen: {
    usePages: season.useStartChristmasBg,
    small: true,
    end(mission, config) {
      // Not the key of the ice season's race, which is spelled otherwise.
      const appId = config?.DOVE_HURRY_DOWN_MINI_APP_ID as string | number | undefined;
      if (!appId || !mission) return;
      NavigatorUtil.gotoDeepLink(
        `velkor://?action=MiniApp&appId=${appId}&missionId=${mission.missionId}&gameMode=easy&method=replace`,
      );
    },
  },
  DoveStartTetScreen: { usePages: season.useStartTetBg, small: true, end: toTheQuiz },
  DoveStartValentineScreen: { usePages: season.useStartValentineBg, small: true, end: toTheQuiz },
  DoveEndChristmasScreen: { usePages: season.useEndChristmasBgs, end: toTheMap },
  DoveEndTetScreen: { usePages: season.useEndTetBgs, end: toTheMap },
  DoveEndValentineScreen: { usePages: season.useEndValentineBgs, end: toTheMap },
} satisfies Record<string, Story>;

interface Props {
  route: { name: keyof typeof stories; params?: { mission?: JourneyMission } };
}

/** A feast of the festival season begins and ends with a story: its pages turn at the user's pace. */
export default function StoryScreen({ route }: Props) {
  const story: Story = stories[route.name];
  const navigation = useNavigation();
  const config = useDoveConfig();
  const pages = story.usePages();
  const [page, setPage] = useState(0);
  const isLast = page >= pages.length - 1;

  const press = () => {
    if (!isLast) setPage(page + 1);
    else if (navigation.isFocused()) story.end(route.params?.mission, config);
  };

  return (
    <MissionStep
      picture={pages[page]}
      next={pages[page + 1]}
      orBanner
      title=""
      small={story.small}
      at={[page, pages.length]}
      act={{ title: isLast ? 'Đi hoiii' : 'Tiếp tục', onPress: press }}
    />
  );
}
