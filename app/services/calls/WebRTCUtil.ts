import { callAudio } from '@/platform/callAudio';
import { callScreen } from '@/platform/callScreen';
import { rooms } from '@/platform/rooms';
import type { Room } from '@/platform/rooms/types';
import { rtc } from '@/platform/rtc';
import type { Description, IceConfig, PeerHolder } from '@/platform/rtc/types';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { sleep } from '@/utils/sleep';
import { CallStatus, type CallPhase } from './CallStatus';
import { dispatch, enable, letGo, localMedia, rtcState, setStatus, turnCamera } from './media';
import WebRTCWSUtil from './WebRTCWSUtil';

/** How far the agent's call is, as the store's `callStatus`. */
export const AgentStatus = { STARTING: 'starting', CONNECTING: 'connecting', FINISHED: 'finished' } as const;

/** How long a write may take, and when it is tried again (ms). */
const WRITE = 5000;
const AGAIN = 1000;
/** Once an agent has answered, the two see each other by then (ms), or the line has lost one of them. */
const CONNECT = 30_000;

const OWN = 'callerCandidates';
const AGENTS = 'calleeCandidates';

let callPhase: CallPhase = CallStatus.CALL_IDLE;
let room: Room | null = null;
let line: PeerHolder | null = null;
let stops: (() => void)[] = [];
/** The two have found each other. */
let isUp = false;
/** Ends the wait for that. */
let stopWaiting: (() => void) | undefined;
/** What the line finds before the room stands. */
let found: object[] = [];

/** A write that fails costs one way to reach the subscriber; the call goes on. */
const quietly = (work: Promise<unknown> | undefined) =>
  void work?.catch((error) => console.warn('[call]', error));

/** The agent has gone, or the line to them. The verdict may take its time: camera and microphone don't wait for it. */
function finish() {
  callAudio.stopRingtone();
  if (callPhase === CallStatus.CALL_IDLE) return;
  callPhase = CallStatus.CALL_IDLE;
  stopWaiting?.();
  letGo(line);
  setStatus(AgentStatus.FINISHED);
}

const getStream = (front = true) => rtc.open({ front, video: true }).catch(() => null);

/** False when the user has left meanwhile, null when camera or microphone can't be had. */
async function startWebcam(holder: PeerHolder, config: IceConfig | null | undefined) {
  // A friend who still rings would end this call when they give up.
  WebRTCWSUtil.clean();
  found = [];
  isUp = false;
  const peer = rtc.connect(config, {
    onCandidate(candidate) {
      if (room) quietly(room.add(OWN, candidate));
      else found.push(candidate);
    },
    onMedia: (media) => dispatch(WebRTCActions.setRemoteStream(media)),
    onIce(ice) {
      isUp = ice === 'connected' || ice === 'completed';
      if (isUp) stopWaiting?.();
      if (ice === 'disconnected' || ice === 'failed') finish();
    },
    onClosed: finish,
  });
  holder.current?.close();
  holder.current = peer;
  line = holder;
  const media = await getStream();
  if (holder.current !== peer) {
    if (media) rtc.release(media);
    return false;
  }
  if (!media) return null;
  peer.add(media);
  dispatch(WebRTCActions.setLocalStream(media));
  return true;
}

/** A room without an offer shows an agent nobody. False when the user has left before it stood. */
async function furnish(own: Room, record: object) {
  while (room === own) {
    const written = own.set(record).then(
      () => true,
      () => false,
    );
    if (await Promise.race([written, sleep(WRITE).then(() => false)])) return true;
    await sleep(AGAIN);
  }
  return false;
}

async function startCall(holder: PeerHolder, channel: string, media: 'video' | 'audio' = 'video') {
  const peer = holder.current;
  if (!peer) return;
  const own = rooms.create(channel);
  room = own;
  setStatus(AgentStatus.STARTING);
  callAudio.start(media);
  callPhase = CallStatus.CALL_CONNECTING;
  callAudio.startRingtone();
  for (const candidate of found.splice(0)) quietly(own.add(OWN, candidate));

  const offer = await peer.offer();
  // The user may have left while it was written.
  if (!(await furnish(own, { offer })) || room !== own) return quietly(own.remove([OWN, AGENTS]));
  // Whoever reads this asks for an agent.
  dispatch(WebRTCActions.setRoomId(own.id));
  const answered = async (record?: Record<string, unknown>) => {
    if (!record?.answer || room !== own || !(await peer.accept(record.answer as Description))) return;
    if (room !== own) return;
    setStatus(AgentStatus.CONNECTING);
    callPhase = CallStatus.CALL_IN_CALL;
    callAudio.stopRingtone();
    if (!isUp) stopWaiting = callScreen.after(CONNECT, finish);
  };
  stops = [
    own.follow((record) => quietly(answered(record))),
    own.followList(AGENTS, (candidate) => peer.reach(candidate)),
  ];
}

/** Ends the call and deletes what was written for it. `holder` closes its line, also when no camera is open any more. */
async function clean(holder: PeerHolder | null = line) {
  const left = room;
  room = null;
  callPhase = CallStatus.CALL_IDLE;
  for (const stop of stops.splice(0)) stop();
  callAudio.stopRingtone();
  callAudio.stop();
  callScreen.endAll();
  stopWaiting?.();
  letGo(holder);
  if (rtcState().roomId) dispatch(WebRTCActions.setRoomId(''));
  setStatus('');
  await left?.remove([OWN, AGENTS]).catch((error) => console.warn('[call]', error));
}

/** The call with the agent who confirms a SIM's owner. Both sides find each other through a shared room. */
export const WebRTCUtil = {
  startWebcam,
  startCall,
  getStream,
  clean,
  setMute: (muted: boolean) => enable(localMedia()?.getAudioTracks() ?? [], !muted),
  toggleCamera: (on: boolean) => enable(localMedia()?.getVideoTracks() ?? [], on),
  switchCamera() {
    const media = localMedia();
    if (media) turnCamera(media, line?.current);
  },
};
