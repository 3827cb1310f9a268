import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { ChatApi } from '@/services/api/ChatApi';
import { isSuccess } from '@/services/http/isSuccess';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import ZodiacPicker, { type ZodiacSign } from '@/shared/components/dialog/ZodiacPicker';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import ScreenContent from '@/shared/components/layout/ScreenContent';
import MissionStep from '@/shared/components/mission/MissionStep';
import { CUT, cutAbove, SCALE } from '@/shared/components/mission/seasonPicture';
import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetAllMission } from '@/store/dove/operations';
import { useSetNicknameBg1, useSetNicknameBg2 } from '@/store/dove/season';
import { useAppDispatch } from '@/store/hooks';
import { once } from '@/utils/once';
import { thisYear } from '@/utils/vietnamTime';
import { NameField, SignChip, YearChip } from './Answers';
import ChatRow from './ChatRow';
import { PACE, say, STEPS, USUAL_AGE, yearsUntil, type AnswerKind, type NicknameChatMessage } from './script';
import YearSheet from './YearSheet';

const KEY = 'nickname mission';
const SOON = 150;

/** The chat itself: the bot asks, the user answers inside of their own bubbles. */
function Chat() {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const busy = useBusy(KEY);
  const { bottom } = useSafeAreaInsets();
  const background = useSetNicknameBg2();
  const { complete } = useMissionStep('SET_NICKNAME');
  const scroll = useRef<ScrollView>(null);
  const field = useRef<TextInput>(null);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  const [years] = useState(() => yearsUntil(thisYear()));
  const [step, setStep] = useState(0);
  const [messages, setMessages] = useState<NicknameChatMessage[]>([]);
  const [nickname, setNickname] = useState('');
  const [year, setYear] = useState<number>();
  const [sign, setSign] = useState<ZodiacSign>();
  const [picker, setPicker] = useState<AnswerKind>();

  const soon = (work: () => void, delay = SOON) => timers.current.add(setTimeout(work, delay));
  const toTheEnd = () => scroll.current?.scrollToEnd({ animated: true });
  useEffect(() => {
    const running = timers.current;
    return () => running.forEach(clearTimeout);
  }, []);

  useEffect(() => {
    const { bot, user, kind } = STEPS[step];
    setMessages((list) => say(list, { message: bot, sender: 'bot' }));
    soon(() => setMessages((list) => say(list, { message: user, sender: 'user', kind })), PACE.bubble);
    soon(toTheEnd, PACE.scroll);
    if (kind === 'nickname') return;
    soon(() => {
      if (kind === 'birthyear') setYear((chosen) => chosen ?? years[USUAL_AGE]);
      setPicker(kind);
    }, PACE.picker);
  }, [step, years]);

  const finish = () =>
    once(KEY, async () => {
      const reply = await ChatApi.changeNickName({ nickname });
      if (!isSuccess(reply)) return;
      dispatch(AccountActions.updateUserInfo({ nickname }));
      const answers = { nickname, birthyear: year, zodiac: sign?.name };
      if (complete(answers)) return;
      await dispatch(thunkGetAllMission());
      // The season may have no such mission: then the name alone was worth it.
      if (!complete(answers)) later(() => NavigatorUtil.goBack());
    });

  const ready = [nickname.trim() !== '', year !== undefined && years.includes(year), Boolean(sign)]
    .slice(0, step + 1)
    .every(Boolean);
  const isLast = step === STEPS.length - 1;
  const press = () => {
    Keyboard.dismiss();
    if (isLast) void finish();
    else setStep(step + 1);
  };

  const touch: Record<AnswerKind, () => void> = {
    nickname: () => field.current?.focus(),
    birthyear() {
      Keyboard.dismiss();
      setPicker('birthyear');
    },
    zodiac: () => setPicker('zodiac'),
  };
  const answer = (kind: AnswerKind | undefined) => {
    if (kind === 'nickname')
      return (
        <NameField
          field={field}
          value={nickname}
          onChange={setNickname}
          onFocus={() => soon(() => scroll.current?.scrollTo({ y: 0, animated: true }))}
          onLayout={() => !nickname && soon(() => field.current?.focus(), 250)}
        />
      );
    if (kind === 'birthyear') return year === undefined ? null : <YearChip year={year} />;
    return kind === 'zodiac' && sign ? <SignChip sign={sign} /> : null;
  };

  return (
    <DoveBackground backgroundImage={{ uri: background ?? '' }} backgroundImageStyle={cutAbove(92 * SCALE)}>
      <ScreenContent safe>
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.chat}
        >
          <Pressable accessible={false} style={styles.calm} onPress={Keyboard.dismiss}>
            {messages.map((message, i) => (
              <ChatRow
                key={message.message}
                message={message}
                follows={messages[i - 1]?.sender === message.sender}
                goesOn={messages[i + 1]?.sender === message.sender}
                onPress={message.kind && touch[message.kind]}
              >
                {answer(message.kind)}
              </ChatRow>
            ))}
          </Pressable>
        </ScrollView>
        <View style={[styles.foot, { marginBottom: bottom ? 8 : 20 }]}>
          <DovePrimaryButton
            title={isLast ? 'Hoàn thành' : 'Tiếp tục'}
            height={48}
            delta={3}
            disabled={!ready}
            busy={busy}
            onPress={press}
          />
        </View>
      </ScreenContent>
      <YearSheet
        open={picker === 'birthyear'}
        years={years}
        year={year}
        onYear={setYear}
        onConfirm={() => setPicker(undefined)}
      />
      <ZodiacPicker
        visible={picker === 'zodiac'}
        title="Hãy chọn cung hoàng đạo của bạn"
        chosenZodiac={sign}
        dismissable={false}
        onRequestClose={() => setPicker(undefined)}
        onSelectZodiac={(chosen) => {
          setSign(chosen);
          setPicker(undefined);
          soon(toTheEnd);
        }}
      />
    </DoveBackground>
  );
}

/** The season's bot wants to know who plays: a short scripted chat that ends in a new nickname. */
export default function DoveSetNicknameScreen() {
  const [started, setStarted] = useState(false);
  const background = useSetNicknameBg1();
  const next = useSetNicknameBg2();
  if (started) return <Chat />;
  return (
    <MissionStep
      picture={background}
      next={next}
      act={{ title: 'Tiếp tục', onPress: () => setStarted(true) }}
    />
  );
}

const styles = StyleSheet.create({
  chat: { flexGrow: 1, paddingTop: CUT ? 16 : 40, paddingBottom: 20 },
  calm: { flexGrow: 1, cursor: 'auto' as 'pointer' },
  foot: { marginHorizontal: 20, marginTop: 20 },
});
