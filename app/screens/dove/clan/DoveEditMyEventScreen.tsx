import { useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import {
  thunkGetClanEventDetail,
  thunkUpdateClanEvent,
  type ClanEventInput,
} from '@/store/dove/socialOperations';
import type { ClanEvent } from '@/store/dove/socialRecords';
import type { ApiResponse } from '@/services/http/ApiResponse';
import type { Id } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { asText, momentOf } from './eventTimes';
import EventForm, { type EventValues } from './parts/EventForm';
import EventPage from './parts/EventPage';
import EventState from './parts/EventState';
import { useEvent, useLeaveWhenGone } from './useEvent';
import { useSaved } from './useSaved';

const valuesOf = (event: ClanEvent): EventValues => ({
  name: event.name ?? '',
  description: event.description ?? '',
  location: event.location ?? '',
  startTime: asText(momentOf(event.startTime)),
  endTime: asText(momentOf(event.endTime)),
  invitees: (event.attendeesDetail ?? []).map(({ status: _answer, ...guest }) => ({ basicProfile: guest })),
  images: event.images ?? [],
});

const inOrder = (list: unknown[] = []) => list.map(String).sort().join();

/** Whether the server holds the event as it was sent. */
function isSaved(event: ClanEvent | undefined, sent: ClanEventInput) {
  if (!event) return false;
  const held = valuesOf(event);
  return (
    (['name', 'description', 'location', 'startTime', 'endTime'] as const).every(
      (field) => held[field] === sent[field],
    ) &&
    inOrder(held.images) === inOrder(sent.images) &&
    inOrder(held.invitees.map(({ basicProfile }) => basicProfile?.id)) === inOrder(sent.attendees)
  );
}

function Awaited({ status, again }: Pick<ReturnType<typeof useEvent>, 'status' | 'again'>) {
  // Nobody has changed anything yet.
  useUnderWay(false);
  return (
    <EventPage title="Đặt lịch hẹn nè">
      <EventState status={status} again={again} />
    </EventPage>
  );
}

/** Fills the form once the whole event is known: what was never loaded can't be sent back as empty. */
function Editor({ clanEventId }: { clanEventId?: Id }) {
  const { event, status, again } = useEvent('myClanEvents', clanEventId);
  const [start, setStart] = useState<EventValues | null>(null);
  if (!start && event && status === 'whole') setStart(valuesOf(event));
  // Who has begun to write keeps their words, whatever becomes of the event.
  useLeaveWhenGone(!start && !event && status === 'whole');
  if (start && clanEventId !== undefined) return <Form clanEventId={clanEventId} start={start} />;
  return <Awaited status={status} again={again} />;
}

function Form({ clanEventId, start }: { clanEventId: Id; start: EventValues }) {
  const dispatch = useAppDispatch();
  const key = `clan/edit/${clanEventId}`;
  const busy = useBusy(key);
  const tellSaved = useSaved();

  const save = async (data: ClanEventInput) => {
    const outcome = await sendForSure({
      key,
      wish: data,
      spends: false,
      send: () => dispatch(thunkUpdateClanEvent({ clanEventId, data })).unwrap(),
      ask: async () =>
        (await dispatch(thunkGetClanEventDetail(clanEventId))).payload as ApiResponse<ClanEvent>,
      isDone: (reply) => isSaved(reply.data, data),
      again: () => void save(data),
      what: 'cập nhật lịch hẹn',
    });
    if (outcome.is === 'refused') tellUntold(outcome.reply);
    if (outcome.is === 'done') tellSaved('Bạn đã cập nhật lịch hẹn thành công');
  };
  return <EventForm start={start} busy={busy} onSubmit={(data) => void save(data)} />;
}

/** Changes an event of the user. */
export default function DoveEditMyEventScreen({ route }: ScreenProps<'DoveEditMyEventScreen'>) {
  const { clanEventId } = route.params ?? {};
  return <Editor clanEventId={clanEventId} />;
}
