import type { Candidate, Description, Media, MediaTrack, Peer, PeerListeners } from './types';

/** What phones and browsers share of the standard's connection. */
interface Connection {
  iceConnectionState: string;
  connectionState: string;
  addTrack(track: MediaTrack, media: Media): unknown;
  getSenders(): { track?: MediaTrack | null; replaceTrack(track: MediaTrack): Promise<void> }[];
  createOffer(): Promise<Description>;
  createAnswer(): Promise<Description>;
  setLocalDescription(description: Description): Promise<void>;
  setRemoteDescription(description: Description): Promise<void>;
  addIceCandidate(candidate: Candidate): Promise<void>;
  addEventListener(name: string, listener: (event: ConnectionEvent) => void): void;
  close(): void;
}

interface ConnectionEvent {
  candidate?: { toJSON(): Candidate } | null;
  streams?: Media[];
}

/** Over a value of another kind an Android phone ends the app, and the other side's program may send any. */
const isSound = ({ candidate, sdpMid, sdpMLineIndex }: Candidate) =>
  typeof candidate === 'string' &&
  typeof (sdpMid ?? '') === 'string' &&
  typeof (sdpMLineIndex ?? 0) === 'number';

/** Both halves' connections behave alike from here on. Nothing is told once it has been closed from this side. */
export function makePeer(given: unknown, listeners: PeerListeners): Peer {
  const connection = given as Connection;
  const waiting: Candidate[] = [];
  let isDescribed = false;
  let isClosed = false;

  const on = (name: string, tell: (event: ConnectionEvent) => void) =>
    connection.addEventListener(name, (event) => {
      if (!isClosed) tell(event);
    });
  on('icecandidate', ({ candidate }) => candidate && listeners.onCandidate(candidate.toJSON()));
  on('track', ({ streams }) => streams?.[0] && listeners.onMedia(streams[0]));
  on('iceconnectionstatechange', () => listeners.onIce(connection.iceConnectionState));
  on('connectionstatechange', () => connection.connectionState === 'closed' && listeners.onClosed?.());

  const add = (candidate: Candidate) =>
    void connection.addIceCandidate(candidate).catch((error) => console.warn('[call]', error));

  async function describe(remote: Description) {
    await connection.setRemoteDescription({ type: remote.type, sdp: String(remote.sdp) });
    isDescribed = true;
    for (const candidate of waiting.splice(0)) add(candidate);
  }
  async function introduce(own: Description) {
    await connection.setLocalDescription(own);
    return { type: own.type, sdp: own.sdp };
  }

  let accepting = false;
  return {
    add: (media) => media.getTracks().forEach((track) => connection.addTrack(track, media)),
    offer: async () => introduce(await connection.createOffer()),
    async answer(offer) {
      await describe(offer);
      return introduce(await connection.createAnswer());
    },
    async accept(answer) {
      if (accepting || isClosed) return false;
      accepting = true;
      await describe(answer);
      return true;
    },
    reach(candidate) {
      if (isClosed || !isSound(candidate)) return;
      if (isDescribed) add(candidate);
      else waiting.push(candidate);
    },
    replaceVideo: async (track) =>
      connection
        .getSenders()
        .find((sender) => sender.track?.kind === 'video')
        ?.replaceTrack(track),
    close() {
      isClosed = true;
      connection.close();
    },
  };
}
