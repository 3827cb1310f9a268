import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useWish } from '@/hooks/useWish';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { tellFailure, tellUntold } from '@/services/http/tellFailure';
import { untilAnswered } from '@/services/http/untilAnswered';
import DoveBarIndicator from '@/shared/components/progress/DoveBarIndicator';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import {
  thunkGetClanEventDetail,
  thunkRefreshClanEvent,
  thunkVoteClanEvent,
} from '@/store/dove/socialOperations';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { useAppDispatch } from '@/store/hooks';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { lastWish } from '@/services/http/lastWish';
import { sameId } from '@/utils/sameId';

type Vote = 'GOING' | 'NOT_GOING' | 'MAYBE';
const CHOICES: [vote: Vote, label: string, chosen: IconName, icon: IconName][] = [
  ['GOING', 'Tham gia', 'icDoveEventVoteGoing', 'icDoveEventVoteGoingOutline'],
  ['NOT_GOING', 'Từ chối', 'icDoveEventVoteNotGoing', 'icDoveEventVoteNotGoingOutline'],
  ['MAYBE', 'Có thể', 'icDoveEventVoteMaybe', 'icDoveEventVoteMaybeOutline'],
];
const LIT = ['rgba(255,255,255,0.7)', 'rgba(255,255,255,0.32)'] as const;
const MAYBE = 2;
const THIRD = (Const.fullScreenWidth - 40) / 3;

/** Where the bar stands for the stored answer. Who isn't among the guests yet is thought to come. */
function placeOf(event: ClanEvent, me: ReturnType<typeof useUserId>) {
  const own = event.attendeesDetail?.find(({ userId }) => sameId(userId, me));
  if (!own) return 0;
  const place = CHOICES.findIndex(([vote]) => vote === own.status);
  return place < 0 ? MAYBE : place;
}

/** The guest's answer. It shows at once, and goes back to what counts when the server doesn't take it. */
export default function VoteBar({ event }: { event: ClanEvent }) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const me = useUserId();
  const stored = placeOf(event, me);
  const { clanEventId } = event;
  const key = `clan/vote/${clanEventId}`;
  const chosen = useWish<number>(key) ?? stored;

  const vote = async (place: number) => {
    const data = { vote: CHOICES[place][0] };
    const send = async () => {
      const reply = await dispatch(thunkVoteClanEvent({ clanEventId, data })).unwrap();
      if (reply.answered !== false) return reply;
      // A lost reply is no refusal: the event says what counts.
      explainMyself(reply);
      const known = (await dispatch(thunkGetClanEventDetail(clanEventId))).payload as ApiResponse<ClanEvent>;
      return isSuccess(known) && known.data && placeOf(known.data, me) === place ? known : reply;
    };
    const reply = await lastWish({ key, wish: place, send }).catch(() => null);
    if (!reply) return;
    // The host may have moved it while it was read.
    if (isSuccess(reply))
      return void untilAnswered(key, () => dispatch(thunkRefreshClanEvent(clanEventId)).unwrap());
    if (reply.answered === false) tellFailure(reply);
    else tellUntold(reply);
    void untilAnswered(
      key,
      async () => (await dispatch(thunkGetClanEventDetail(clanEventId))).payload as ApiResponse,
    );
  };

  return (
    <View accessibilityRole="radiogroup" style={styles.bar}>
      <DoveBarIndicator index={chosen} length={3} width={THIRD} animationDuration={250} style={styles.mark}>
        <LinearGradient colors={LIT} style={styles.lit} />
      </DoveBarIndicator>
      {CHOICES.map(([name, label, full, outline], place) => (
        <TouchableOpacity
          key={name}
          accessibilityRole="radio"
          aria-checked={place === chosen}
          hitSlop={10}
          style={styles.choice}
          onPress={() => void vote(place)}
        >
          <Image
            source={icons[place === chosen ? full : outline]}
            resizeMode="contain"
            style={[styles.icon, place !== chosen && styles.quiet]}
          />
          <AppText kind="primaryS12" color={place === chosen ? 'primaryText' : '#FFFFFF'}>
            {label}
          </AppText>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 56,
    flexDirection: 'row',
    marginTop: 16,
    borderRadius: 44,
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
  mark: { position: 'absolute', top: 0, left: 0, height: 56 },
  lit: { flex: 1, borderRadius: 44, borderWidth: 1, borderColor: '#FFFFFF' },
  choice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  icon: { width: 20, height: 20 },
  quiet: { tintColor: '#FFFFFF' },
});
