import { useMemo, useState } from 'react';
import GiftTabs from '@/shared/vouchers/GiftTabs';
import { thunkGetGiveAway } from '@/store/community/operations';
import {
  useCommunityGiveAway,
  useCommunityRewardTime,
  useHallOfFameMember,
  useHallOfFameSchool,
  type CommunityWeek,
} from '@/store/community/selectors';
import { useAppDispatch } from '@/store/hooks';
import type { ImageName } from '@/theme/AppTheme';
import { currentWeekIndex } from '../parts/weeks';
import EmptyWeek from './EmptyWeek';
import { rewardStartOf, whyEmpty } from './whyEmpty';
import { memberOffers, SIDES, type Offer, type Side } from './offers';
import RenderRouteTab from './RenderRouteTab';

const NONE: Offer[] = [];

const PICTURES: Record<Exclude<ReturnType<typeof whyEmpty>, null | 'notInTop'>, ImageName> = {
  notDoneYet: 'img_bts2024_not_done_yet',
  notCome: 'img_bts2024_not_come',
  beforeRewards: 'img_bts2024_before_reward_time',
};

/** Why a week has no gifts. Where nobody can say, nothing stands there. */
function emptyPage(side: Side, week: CommunityWeek, rewardStart: unknown) {
  const why = whyEmpty(week, rewardStart);
  if (!why) return null;
  const picture = why === 'notInTop' ? SIDES[side].notInTop : PICTURES[why];
  return <EmptyWeek picture={picture} hasWay={why === 'notInTop' || why === 'notDoneYet'} />;
}

/** Gifts that everybody may have for a while. They live in the store. */
function GiveAway({ rows }: { rows: Offer[] }) {
  const dispatch = useAppDispatch();
  const source = useMemo(
    () => ({ ask: () => dispatch(thunkGetGiveAway()).unwrap(), read: memberOffers }),
    [dispatch],
  );
  return <RenderRouteTab source={source} rows={rows} />;
}

interface TabProps {
  /** The tab that opens; without it the week before this one, whose gifts are being handed out. */
  tabIndex?: number;
}
interface Props extends TabProps {
  side: Side;
  weeks: CommunityWeek[];
  giveAway?: Offer[];
}

/** The gifts of a school or of a student, week by week. What has come of a week stays while this is shown. */
function GiftWeeks({ side, weeks, giveAway = NONE, tabIndex }: Props) {
  const times = useCommunityRewardTime();
  const hasGiveAway = giveAway.length > 0;
  const [held, setHeld] = useState<Record<string, Offer[]>>({});

  const tabs = useMemo(() => {
    const { ask, read, head } = SIDES[side];
    const ofWeeks = weeks.map((week, index) => {
      const key = String(index);
      return {
        key,
        title: `Tuần ${index + 1}`,
        render: (
          <RenderRouteTab
            source={{ ask: () => ask(week), read }}
            rows={held[key] ?? NONE}
            keep={(rows) => setHeld((before) => ({ ...before, [key]: rows }))}
            head={head}
            empty={emptyPage(side, week, rewardStartOf(week, times))}
          />
        ),
      };
    });
    if (!hasGiveAway) return ofWeeks;
    return [{ key: 'giveaway', title: 'Give away', render: <GiveAway rows={giveAway} /> }, ...ofWeeks];
  }, [side, weeks, times, held, giveAway, hasGiveAway]);

  const [chosen, setChosen] = useState(() => {
    const wanted = tabIndex ?? currentWeekIndex(weeks) - 1 + (hasGiveAway ? 1 : 0);
    return (tabs[wanted] ?? tabs[0])?.key;
  });
  return (
    <GiftTabs
      // The same tab stays open when the one before all weeks comes or goes.
      key={String(hasGiveAway)}
      routes={tabs}
      initialIndex={Math.max(
        0,
        tabs.findIndex(({ key }) => key === chosen),
      )}
      onTabChange={(index) => setChosen(tabs[index].key)}
      tabStyle={{ width: side === 'school' ? 84 : 110 }}
    />
  );
}

/** What the school has won for its students. */
export function CommunitySchoolGiftStoreTab({ tabIndex }: TabProps) {
  return <GiftWeeks side="school" weeks={useHallOfFameSchool()} tabIndex={tabIndex} />;
}

/** What the student has won, and what everybody may have. */
export function CommunityMemberGiftStoreTab({ tabIndex }: TabProps) {
  const given = useCommunityGiveAway();
  const giveAway = useMemo(() => memberOffers(given), [given]);
  return <GiftWeeks side="member" weeks={useHallOfFameMember()} giveAway={giveAway} tabIndex={tabIndex} />;
}
