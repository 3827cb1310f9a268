import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useUnderWay } from '@/navigation/underWay';
import { device } from '@/platform/device';
import { keyboard } from '@/platform/keyboard';
import { Toast } from '@/services/Toast';
import AttendeeStack from '@/shared/clan/AttendeeStack';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import MainBar from '@/shared/components/layout/MainBar';
import NightCard from '@/shared/components/layout/NightCard';
import { useClockShade } from '@/shared/components/layout/useClockShade';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import AppText from '@/shared/components/text/AppText';
import { thunkGetFriends } from '@/store/chat/operations';
import type { Id } from '@/store/chat/records';
import { useClanBg, useCreateEventBg } from '@/store/dove/season';
import type { ClanEventInput } from '@/store/dove/socialOperations';
import { useAppSelector } from '@/store/hooks';
import { askSteadily } from '@/store/known/askSteadily';
import ErrorableImage from '@/theme/ErrorableImage';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { serverNow } from '@/utils/serverTime';
import { hasPassedSince, momentOf, nextHour, type EventTimes } from '../eventTimes';
import { usePhotos } from '../usePhotos';
import EventInviteSheet, { type Invitee } from './EventInviteSheet';
import EventTimeSheet from './EventTimeSheet';
import GrowingField, { FIELD, SIGN } from './GrowingField';
import PhotoBlock from './PhotoBlock';

export interface EventValues extends EventTimes {
  name: string;
  description: string;
  location: string;
  invitees: Invitee[];
  images: string[];
}

interface Props {
  /** What the form opens with. Later changes don't reach it. */
  start: EventValues;
  /** It is being planned: nobody means to meet in the past. */
  isNew?: boolean;
  busy: boolean;
  onSubmit: (event: ClanEventInput) => void;
}

const { fullScreenWidth: W } = Const;
/** Below the last field: the card's rim, its edge and the page's end. */
const END = 40;

/** What, where, when, with whom: an event as its host writes it. */
export default function EventForm({ start, isNew = false, busy, onSubmit }: Props) {
  const { icons } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const [ground, picture] = [useClanBg(), useCreateEventBg()];
  const [name, setName] = useState(start.name);
  const [description, setDescription] = useState(start.description);
  const [location, setLocation] = useState(start.location);
  const [times, setTimes] = useState<EventTimes>({ startTime: start.startTime, endTime: start.endTime });
  const chosenAt = useRef(serverNow());
  const chooseTimes: typeof setTimes = (next) => {
    chosenAt.current = serverNow();
    setTimes(next);
  };
  const clock = useClockShade();
  const { page, sign: goesOn } = useGoesOn(clock.list, { end: END, onBlue: true });
  const [invitees, setInvitees] = useState(start.invitees);
  const [sheet, setSheet] = useState<'time' | 'invite' | null>(null);
  const photos = usePhotos(start.images);
  const written = { name, description, location, ...times, invitees };
  useUnderWay(
    photos.photos.length !== start.images.length ||
      Object.entries(written).some(([field, value]) => value !== start[field as keyof EventValues]),
  );
  const nameField = useRef<TextInput>(null);
  const placeField = useRef<TextInput>(null);

  const hasFriends = useAppSelector(({ chat }) => chat.friends.length > 0);
  useEffect(() => {
    if (!hasFriends) askSteadily(thunkGetFriends);
  }, [hasFriends]);

  const submit = () => {
    keyboard.dismiss();
    if (isNew && hasPassedSince(chosenAt.current, times)) {
      chooseTimes(nextHour());
      setSheet('time');
      return Toast.show('Giờ hẹn vừa chọn đã qua rồi, bạn xem lại nhé');
    }
    onSubmit({
      name,
      description,
      ...times,
      location,
      attendees: invitees.map(({ basicProfile }) => basicProfile?.id as Id),
      images: photos.photos.flatMap(({ uri, state }) => (state === 'done' ? [uri] : [])),
    });
  };

  const block = (content: ReactNode, onPress: () => void, label?: string) => (
    <Pressable
      accessibilityRole={label ? 'button' : undefined}
      accessible={Boolean(label)}
      accessibilityLabel={label}
      style={styles.block}
      onPress={onPress}
    >
      {content}
    </Pressable>
  );
  const sign = (icon: IconName) => <Image source={icons[icon]} resizeMode="contain" style={styles.icon} />;
  const opens = (answer: ReactNode) => (
    <View style={[FIELD, styles.opens]}>
      {answer}
      <Image source={icons.icArrowRight} style={styles.arrow} />
    </View>
  );
  const when = momentOf(times.startTime).format('HH:mm [ngày] DD [tháng] MM [năm] YYYY');
  const who = invitees.length ? `Bạn đã mời ${invitees.length} người bạn` : 'Ai cũng được mời*';

  return (
    <DoveBackground backgroundImage={ground}>
      <ScrollView
        {...page}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        <ErrorableImage source={picture} width={W} style={styles.picture} />
        {device.os === 'ios' && <View style={{ height: top }} />}
        <DoveHeader unsafe headerText="Đặt lịch hẹn nè" backgroundColor="transparent" />
        {/* What would be changed while the event is on its way wouldn't be saved. */}
        <View
          style={{
            marginTop: Math.max(0, W * (196 / 375) - top - 60),
            marginHorizontal: 20,
            pointerEvents: busy ? 'none' : 'auto',
          }}
        >
          <NightCard colors={['#FFFFFF', '#FFFFFF']} edge="#150B52" style={styles.card}>
            {block(
              <>
                <GrowingField
                  kind="titleS24"
                  placeholder="Tên sự kiện"
                  value={name}
                  fieldRef={nameField}
                  onChangeText={setName}
                />
                <GrowingField
                  kind="primaryH20"
                  placeholder="Thêm vài dòng mô tả nha"
                  value={description}
                  onChangeText={setDescription}
                />
              </>,
              () => nameField.current?.focus(),
            )}
            <View style={styles.rule} />
            {block(
              <>
                {sign('icLocation')}
                <GrowingField
                  kind={location ? 'titleS14' : 'primary'}
                  placeholder="Nhập chỗ hẹn vào đây nhé*"
                  value={location}
                  fieldRef={placeField}
                  onChangeText={setLocation}
                />
              </>,
              () => placeField.current?.focus(),
            )}
            <View style={styles.rule} />
            {block(
              <>
                {sign('icCalendar')}
                {opens(
                  <AppText kind="titleS14" center style={[styles.answer, styles.moment]}>
                    {when}
                  </AppText>,
                )}
              </>,
              () => setSheet('time'),
              `Giờ tụ tập: ${when}`,
            )}
            <View style={styles.rule} />
            {block(
              <>
                {invitees.length ? (
                  <AttendeeStack
                    guests={invitees.map(({ basicProfile, name: known }) => ({
                      ...basicProfile,
                      username: known,
                    }))}
                  />
                ) : (
                  sign('icAddUser')
                )}
                {opens(
                  <AppText
                    kind={invitees.length ? 'titleS14' : 'primary'}
                    color={invitees.length ? 'primaryText' : 'secondaryText'}
                    center
                    style={styles.answer}
                  >
                    {who}
                  </AppText>,
                )}
              </>,
              () => setSheet('invite'),
              who,
            )}
            <View style={styles.rule} />
            <View style={styles.block}>
              <PhotoBlock {...photos} />
            </View>
          </NightCard>
        </View>
      </ScrollView>
      {clock.shade}
      {goesOn}
      <View style={styles.bar}>
        <MainBar onBlue>
          <DovePrimaryButton
            title="Hoàn thiện thôi"
            delta={4}
            disabled={!name.trim() || photos.photoBusy}
            busy={busy}
            onPress={submit}
          />
        </MainBar>
      </View>
      <EventTimeSheet
        visible={sheet === 'time'}
        times={times}
        onChange={chooseTimes}
        onClose={() => setSheet(null)}
      />
      <EventInviteSheet
        visible={sheet === 'invite'}
        invitees={invitees}
        onChange={setInvitees}
        onClose={() => setSheet(null)}
      />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 20 },
  picture: { position: 'absolute', top: 0, left: 0 },
  card: { paddingHorizontal: 20, paddingVertical: 4 },
  block: { alignItems: 'center', gap: 6, paddingVertical: 12 },
  opens: { flexDirection: 'row', alignItems: 'center', minHeight: 38 },
  // As far from the left as the arrow's room takes on the right.
  answer: { flex: 1, paddingLeft: 26 },
  moment: { fontSize: W < 380 ? 13 : 14 },
  arrow: { width: 18, height: 18, marginHorizontal: 4, tintColor: '#6F88B5' },
  rule: { height: 1, backgroundColor: '#DCEBFA' },
  icon: { width: SIGN, height: SIGN },
  bar: { borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: '#2A1B8E' },
});
