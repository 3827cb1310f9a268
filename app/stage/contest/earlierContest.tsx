import { useIsFocused, useNavigation, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState, type ComponentType, type FunctionComponent } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GlobalSettings } from '@/constants/GlobalSettings';
import {
  thunkCommunityConfig,
  thunkGetMissions,
  thunkMyCommunity,
  thunkMyMissions,
} from '@/store/community/operations';
import { useCommunityConfig, useHallOfFameSchool } from '@/store/community/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import CommunityLuckyCardScreen from '@/screens/dove/community/CommunityLuckyCardScreen';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import { INNER } from '@/screens/dove/community/parts/measures';
import { entryOf } from '@/screens/dove/community/parts/missionState';
import { currentWeekIndex } from '@/screens/dove/community/parts/weeks';
import EarlierCommunityDoneMissionScreen from './EarlierCommunityDoneMissionScreen';
import CommunityHallOfFameMember from './CommunityHallOfFameMember';
import CommunityHallOfFameSchool from './CommunityHallOfFameSchool';
import EarlierCommunityMyGiftsScreen from './EarlierCommunityMyGiftsScreen';
import EarlierCommunityMyMissionScreen from './EarlierCommunityMyMissionScreen';
import EarlierCommunityMySchoolScreen from './EarlierCommunityMySchoolScreen';
import EarlierCommunityPointHistoriesScreen from './EarlierCommunityPointHistoriesScreen';
import EarlierCommunityQuizScreen from './EarlierCommunityQuizScreen';
import EarlierCommunityRankScreen from './EarlierCommunityRankScreen';
import EarlierMemberCommunityScreen from './EarlierMemberCommunityScreen';
import EarlierNoMemberCommunityScreen from './EarlierNoMemberCommunityScreen';

/** The student's home loads only under the name that its route once had. */
function CommunityScreen() {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const name = () => void (GlobalSettings.activeScreen = 'CommunityScreen');
    name();
    return navigation.addListener('focus', name);
  }, [navigation]);
  return <EarlierMemberCommunityScreen />;
}

/** The weeks behind this one, and this one, as a home could honour them. */
function HallOfFame({ week: Week }: { week: typeof CommunityHallOfFameSchool }) {
  const { top, bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const background = String(useCommunityConfig().img_bts2024_home_bg);
  const weeks = useHallOfFameSchool();
  return (
    <ContestGround>
      <ScrollView
        contentContainerStyle={{ gap: 20, padding: 20, paddingTop: top + 20, paddingBottom: bottom }}
      >
        {weeks.slice(0, currentWeekIndex(weeks) + 1).map((week, index) => (
          <Week
            key={week.startTime}
            {...week}
            index={index}
            background={background}
            top={3}
            width={INNER}
            isFocused={isFocused}
          />
        ))}
      </ScrollView>
    </ContestGround>
  );
}

/** By the names under which they lead to each other. No other navigator knows these components. */
const routes = {
  CommunityScreen,
  NoMemberCommunityScreen: EarlierNoMemberCommunityScreen,
  CommunityRankScreen: EarlierCommunityRankScreen,
  CommunityMyMissionScreen: EarlierCommunityMyMissionScreen,
  CommunityQuizScreen: EarlierCommunityQuizScreen,
  CommunityDoneMissionScreen: EarlierCommunityDoneMissionScreen,
  CommunityLuckyCardScreen,
  CommunityPointHistoriesScreen: EarlierCommunityPointHistoriesScreen,
  CommunityMySchoolScreen: EarlierCommunityMySchoolScreen,
  CommunityMyGiftsScreen: EarlierCommunityMyGiftsScreen,
  CommunityHallOfFameSchool: () => <HallOfFame week={CommunityHallOfFameSchool} />,
  CommunityHallOfFameMember: () => <HallOfFame week={CommunityHallOfFameMember} />,
} as unknown as Record<string, ComponentType>;

const Stack = createNativeStackNavigator<ParamListBase>();

/** The earlier contest by itself, open at one of its screens: the routes of these names show the running one. */
function EarlierContest({ first }: { first: string }) {
  const dispatch = useAppDispatch();
  const { missions, myMissions } = useAppSelector(({ community }) => community);
  const [ready, setReady] = useState(false);
  useEffect(() => {
    // What its homes have loaded before anybody gets further.
    const loads = [
      dispatch(thunkCommunityConfig()),
      dispatch(thunkGetMissions()),
      dispatch(thunkMyCommunity()),
      dispatch(thunkMyMissions()),
    ];
    void Promise.all(loads).then(() => setReady(true));
  }, [dispatch]);
  if (!ready) return <ContestGround />;
  const quiz = missions?.find(
    ({ missionType, missionId }) => missionType === 'MISSION_QUIZ' && !entryOf(myMissions ?? [], missionId),
  );
  return (
    <Stack.Navigator initialRouteName={first} screenOptions={{ headerShown: false }}>
      {Object.entries(routes).map(([name, component]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          initialParams={name === 'CommunityQuizScreen' ? { mission: quiz } : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}

/** For the developers' stage: each screen under its component's name. */
export const earlierContest = new Map<string, FunctionComponent>(
  Object.keys(routes).map((first) => [
    first === 'CommunityScreen' ? 'MemberCommunityScreen' : first,
    () => <EarlierContest first={first} />,
  ]),
);
