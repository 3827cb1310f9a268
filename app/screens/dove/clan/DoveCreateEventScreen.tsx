import { useEffect, useState } from 'react';
import { useBusy } from '@/hooks/useBusy';
import type { ScreenProps } from '@/navigation/params';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import {
  thunkCreateClanEvent,
  thunkGetAllClanEvents,
  thunkGetMyClanEvents,
  type ClanEventInput,
} from '@/store/dove/socialOperations';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { useAppDispatch } from '@/store/hooks';
import { whenKnown } from '@/store/known/whenKnown';
import { store } from '@/store/store';
import { momentOf, nextHour } from './eventTimes';
import EventForm from './parts/EventForm';
import { useSaved } from './useSaved';

const KEY = 'clan/create';
const hosted = () =>
  new Set(store.getState().dove.myClanEvents?.map(({ clanEventId }) => String(clanEventId)));

/** Plans a meeting, with a group's members or anybody else. */
export default function DoveCreateEventScreen({ route }: ScreenProps<'DoveCreateEventScreen'>) {
  const { groupId, members } = route.params ?? {};
  const dispatch = useAppDispatch();
  const busy = useBusy(KEY);
  const tellSaved = useSaved();
  const [start] = useState(() => ({
    ...nextHour(),
    name: '',
    description: '',
    location: '',
    invitees: Array.isArray(members) ? members : [],
    images: [],
  }));
  // Should a reply get lost, the new event is known by not having been there before.
  useEffect(() => void dispatch(thunkGetMyClanEvents()), [dispatch]);

  const save = async (event: ClanEventInput) => {
    if (!(await whenKnown(thunkGetMyClanEvents))) return;
    const before = hosted();
    const isIt = ({ clanEventId, name, startTime }: ClanEvent) =>
      !before.has(String(clanEventId)) &&
      name === event.name &&
      momentOf(startTime).isSame(momentOf(event.startTime), 'second');
    const outcome = await sendForSure({
      key: KEY,
      wish: event,
      spends: false,
      send: () => dispatch(thunkCreateClanEvent({ ...event, ...(groupId && { groupId }) })).unwrap(),
      ask: () => dispatch(thunkGetMyClanEvents()).unwrap(),
      isDone: ({ data }) => Boolean(data?.some(isIt)),
      again: () => void save(event),
      what: 'đặt lịch hẹn',
    });
    if (outcome.is === 'refused') tellUntold(outcome.reply);
    if (outcome.is !== 'done') return;
    if (!outcome.reply) void dispatch(thunkGetAllClanEvents());
    tellSaved('Bạn đặt lịch hẹn thành công');
  };
  return <EventForm isNew start={start} busy={busy} onSubmit={(event) => void save(event)} />;
}
