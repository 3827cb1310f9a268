import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useAttendeeEventBanner } from '@/store/dove/season';
import EventBanner from './parts/EventBanner';
import EventInfo from './parts/EventInfo';
import EventPage from './parts/EventPage';
import EventState from './parts/EventState';
import VoteBar from './parts/VoteBar';
import { useEvent, useLeaveWhenGone } from './useEvent';

/** An event as its guests see it, with their answer. */
export default function DoveAttendeeEventDetailScreen({
  route,
}: ScreenProps<'DoveAttendeeEventDetailScreen'>) {
  const { clanEventId } = route.params ?? {};
  const picture = useAttendeeEventBanner();
  const { event, status, again } = useEvent('clanEvents', clanEventId);
  useLeaveWhenGone(!event && status === 'whole');
  return (
    <EventPage title="Đặt lịch hẹn nè">
      {event ? (
        <>
          <EventBanner
            event={event}
            picture={picture}
            onPress={() => NavigatorUtil.navigate('DoveAttendeeEventAttendeesScreen', { clanEventId })}
          />
          <VoteBar key={event.clanEventId} event={event} />
          <EventInfo event={event} />
        </>
      ) : (
        <EventState status={status} again={again} />
      )}
    </EventPage>
  );
}
