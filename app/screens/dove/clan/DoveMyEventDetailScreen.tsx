import { StyleSheet } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useMyEventBanner } from '@/store/dove/season';
import { paleButton } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import EventBanner from './parts/EventBanner';
import EventInfo from './parts/EventInfo';
import EventPage from './parts/EventPage';
import EventState from './parts/EventState';
import { useEvent, useLeaveWhenGone } from './useEvent';

/** An event as its host sees it. */
export default function DoveMyEventDetailScreen({ route }: ScreenProps<'DoveMyEventDetailScreen'>) {
  const { clanEventId } = route.params ?? {};
  const { icons } = useAppTheme();
  const picture = useMyEventBanner();
  const { event, status, again } = useEvent('myClanEvents', clanEventId);
  useLeaveWhenGone(!event && status === 'whole');
  const edit = () => NavigatorUtil.navigate('DoveEditMyEventScreen', { clanEventId });
  return (
    <EventPage title="Đặt lịch hẹn nè" icon={event && icons.icEdit} iconLabel="Sửa lịch hẹn" onIcon={edit}>
      {event ? (
        <>
          <EventBanner
            event={event}
            picture={picture}
            onPress={() => NavigatorUtil.navigate('DoveMyEventAttendeesScreen', { clanEventId })}
          />
          <DovePrimaryButton
            {...paleButton}
            title="Mời thêm người nhỉ?"
            icon={icons.icAddUser}
            iconStyle={styles.add}
            style={styles.invite}
            onPress={edit}
          />
          <EventInfo event={event} />
        </>
      ) : (
        <EventState status={status} again={again} />
      )}
    </EventPage>
  );
}

const styles = StyleSheet.create({
  add: { width: 24, height: 24, tintColor: '#FFFFFF' },
  invite: { marginTop: 20 },
});
