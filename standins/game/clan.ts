import dayjs from 'dayjs';
import { now } from '../clock';
import { card } from '../data/pictures';
import { profileOfPerson } from '../data/people';
import { bad, fine, textOf, type Handler, type Routes } from '../http';
import type { World } from '../world';
import { playing } from './players';

declare module '../world' {
  interface World {
    meetings?: Meeting[];
  }
}

type Vote = 'NOT_VOTE' | 'GOING' | 'NOT_GOING' | 'MAYBE';

export interface Meeting {
  clanEventId: number;
  userId: string;
  name: string;
  description: string;
  location: string;
  startTime: string;
  endTime: string;
  images: string[];
  groupId?: number;
  createdAt: string;
  attendees: { userId: string; status: Vote }[];
}

const [ANH, HUY, LAN, VIET, NGOC] = ['100201', '100202', '100301', '100302', '100303'];
const FORM = 'YYYY-MM-DD HH:mm:ss';
const on = (days: number, hour: number) =>
  dayjs(now()).add(days, 'day').startOf('day').add(hour, 'hour').format(FORM);

/** From tomorrow on. */
const toFriday = () => ((11 - dayjs(now()).day()) % 7) + 1;

const seed = (friday = toFriday()): Meeting[] => [
  {
    clanEventId: 31,
    userId: ANH,
    name: 'Trà sữa thứ Sáu',
    description: 'Ai trễ bao cả nhóm nha!',
    location: 'Trà Sữa Mây, 12 Lê Lợi, Quận 1',
    startTime: on(friday, 19),
    endTime: on(friday, 21),
    images: [card('🧋', '#FFE3C2')],
    groupId: 41,
    createdAt: on(-1, 9),
    attendees: [
      { userId: HUY, status: 'GOING' },
      { userId: LAN, status: 'MAYBE' },
      { userId: NGOC, status: 'NOT_VOTE' },
    ],
  },
  {
    clanEventId: 32,
    userId: HUY,
    name: 'Đá banh sân Hoa Lư',
    description: 'Thiếu một thủ môn, ai chơi được alo Huy.',
    location: 'Sân Hoa Lư, 2 Đinh Tiên Hoàng, Quận 1',
    startTime: on(friday + 2, 16),
    endTime: on(friday + 2, 18),
    images: [card('⚽', '#C9F2DE')],
    createdAt: on(-2, 20),
    attendees: [
      { userId: ANH, status: 'NOT_VOTE' },
      { userId: VIET, status: 'GOING' },
    ],
  },
];

export const meetingsOf = (world: World): Meeting[] => (world.meetings ??= seed());

const isInvited = ({ attendees }: Meeting, userId: string) => attendees.some((one) => one.userId === userId);

/** The lists leave out who hosts; the detail tells it. */
const brief = (world: World, { attendees, ...meeting }: Meeting) => ({
  ...meeting,
  attendeesDetail: attendees.map(({ userId, status }) => ({
    ...profileOfPerson(world, userId),
    userId,
    status,
  })),
});
const whole = (world: World, meeting: Meeting) => ({
  ...brief(world, meeting),
  hostDetail: profileOfPerson(world, meeting.userId),
});

const listed = (world: World, mine: (meeting: Meeting) => boolean) =>
  fine(
    meetingsOf(world)
      .filter(mine)
      .toSorted((a, b) => a.startTime.localeCompare(b.startTime))
      .map((one) => brief(world, one)),
  );

/** An endpoint about one meeting that only answers its host and guests. */
const atMeeting = (answer: (meeting: Meeting, request: Parameters<Handler>[0], world: World) => unknown) =>
  playing((_, request, world) => {
    const { userId, params } = request;
    const meeting = meetingsOf(world).find(({ clanEventId }) => String(clanEventId) === params.id);
    return meeting && (meeting.userId === userId || isInvited(meeting, userId!))
      ? answer(meeting, request, world)
      : bad('Cuộc hẹn này đã bị huỷ');
  });

/** The fields that the form sends. Guests who stay keep their answers. */
function fill(meeting: Meeting, body: Record<string, unknown>) {
  for (const key of ['name', 'description', 'location', 'startTime', 'endTime'] as const) {
    if (body[key] !== undefined) meeting[key] = textOf(body[key]);
  }
  if (Array.isArray(body.images)) meeting.images = body.images.map(textOf);
  if (Array.isArray(body.attendees)) {
    meeting.attendees = body.attendees.map(textOf).map((userId) => ({
      userId,
      status: meeting.attendees.find((one) => one.userId === userId)?.status ?? 'NOT_VOTE',
    }));
  }
}

/** What friends do about meetings when a developer or a test says so. `me` is who plays. */
const moves = {
  /** Everybody who hasn't answered the player's next meeting does. */
  answer(world: World, me: string) {
    const mine = meetingsOf(world).filter(({ userId }) => userId === me);
    for (const guest of mine.flatMap(({ attendees }) => attendees))
      if (guest.status === 'NOT_VOTE') guest.status = Number(guest.userId) % 3 ? 'GOING' : 'NOT_GOING';
    return undefined;
  },
  /** A friend invites the player. The notification leads to the invitation. */
  invite(world: World, me: string) {
    const all = meetingsOf(world);
    const clanEventId = 1 + Math.max(30, ...all.map((one) => one.clanEventId));
    all.push({
      clanEventId,
      userId: LAN,
      name: 'Cắm trại bên hồ',
      description: 'Mang theo đàn, đồ ăn vặt và một cái áo ấm nha mọi người!',
      location: 'Bãi cỏ hồ Trăng Non, cổng số 2',
      startTime: on(3, 15),
      endTime: on(3, 21),
      images: [card('🏕️', '#C9F2DE'), card('🔥', '#FFE3C2')],
      createdAt: dayjs(now()).format(FORM),
      attendees: [me, NGOC, VIET, HUY].map((userId) => ({ userId, status: 'NOT_VOTE' })),
    });
    return {
      title: 'Lan Lê rủ bạn đi chơi',
      body: 'Cắm trại bên hồ',
      deepLink: `velkor://?action=DoveAttendeeEventDetailScreen&clanEventId=${clanEventId}`,
    };
  },
  /** The newest meeting that the player was invited to is called off. */
  cancel(world: World, me: string) {
    const all = meetingsOf(world);
    const last = all.findLastIndex((one) => one.userId !== me && isInvited(one, me));
    if (last >= 0) all.splice(last, 1);
    return undefined;
  },
};
export type ClanMove = keyof typeof moves;
/** Gives the notification that comes of it, if any. */
export const playClan = (world: World, move: ClanMove, me = world.sessions.at(-1)?.userId ?? ANH) =>
  moves[move]?.(world, me);

const at = '/api/dove/app/clan';

export const routes: Routes = {
  [`GET ${at}/all-events`]: playing((_, { userId }, world) =>
    listed(world, (one) => one.userId === userId || isInvited(one, userId!)),
  ),
  [`GET ${at}/my-events`]: playing((_, { userId }, world) => listed(world, (one) => one.userId === userId)),
  [`GET ${at}/event/:id`]: atMeeting((meeting, _, world) => fine(whole(world, meeting))),

  [`POST ${at}/create-event`]: playing((_, { userId, body }, world) => {
    if (!body?.name || !body?.startTime) return bad('Cuộc hẹn cần có tên và thời gian');
    const all = meetingsOf(world);
    const meeting: Meeting = {
      clanEventId: 1 + Math.max(30, ...all.map(({ clanEventId }) => clanEventId)),
      userId: userId!,
      name: '',
      description: '',
      location: '',
      startTime: '',
      endTime: '',
      images: [],
      groupId: body.groupId,
      createdAt: dayjs(now()).format(FORM),
      attendees: [],
    };
    fill(meeting, body);
    all.push(meeting);
    return fine(whole(world, meeting));
  }),
  [`POST ${at}/update-event/:id`]: atMeeting((meeting, { userId, body }, world) => {
    if (meeting.userId !== userId) return bad('Chỉ chủ cuộc hẹn mới sửa được');
    fill(meeting, body ?? {});
    return fine(whole(world, meeting));
  }),
  [`POST ${at}/vote/:id`]: atMeeting(({ attendees }, { userId, body }) => {
    const guest = attendees.find((one) => one.userId === userId);
    if (!guest || !['GOING', 'NOT_GOING', 'MAYBE'].includes(body?.vote))
      return bad('Bạn không có trong lời mời');
    guest.status = body.vote;
    return fine({ userId, status: guest.status });
  }),
};
