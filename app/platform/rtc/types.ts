import type { StyleProp, ViewStyle } from 'react-native';

export interface MediaTrack {
  kind: string;
  enabled: boolean;
  stop(): void;
}

/** Camera and microphone of one side. A live object: it is never copied, compared or stored. */
export interface Media {
  getTracks(): MediaTrack[];
  getAudioTracks(): MediaTrack[];
  getVideoTracks(): MediaTrack[];
}

/** What two sides tell each other of themselves, in the standard's JSON form. */
export interface Description {
  type: string;
  sdp: string;
}
export interface Candidate {
  candidate?: string;
  sdpMid?: string | null;
  sdpMLineIndex?: number | null;
}

export interface PeerListeners {
  /** Another way to reach this side. */
  onCandidate(candidate: Candidate): void;
  /** Something of the other side has arrived. */
  onMedia(media: Media): void;
  /** "connected", "completed", "disconnected", "failed" ... */
  onIce(state: string): void;
  onClosed?(): void;
}

/** The line to the other side. */
export interface Peer {
  add(media: Media): void;
  offer(): Promise<Description>;
  answer(offer: Description): Promise<Description>;
  /** Takes the other side's answer; a second one is ignored. Tells whether this was the first. */
  accept(answer: Description): Promise<boolean>;
  /** Takes a way to reach the other side. It waits until that has described itself. */
  reach(candidate: Candidate): void;
  /** Sends another camera's picture in place of the one sent so far. */
  replaceVideo(track: MediaTrack): Promise<void>;
  close(): void;
}

/** Holds the line of the view that owns it. */
export interface PeerHolder {
  current: Peer | null;
}

export interface IceConfig {
  iceServers?: unknown;
  iceCandidatePoolSize?: number;
}

export interface Rtc {
  connect(config: IceConfig | null | undefined, listeners: PeerListeners): Peer;
  /** Opens camera and microphone; fails when the user or the phone refuses. */
  open(options: { front: boolean; video: boolean }): Promise<Media>;
  /** Turns from the front to the back camera, or back. `peer` sends the new picture. */
  turnCamera(media: Media, peer: Peer | null): Promise<void>;
  /** Gives camera and microphone back. */
  release(media: Media): void;
}

export interface MediaViewProps {
  media: Media;
  /** Fills its place and cuts off what is too much. */
  cover?: boolean;
  mirror?: boolean;
  /** The user's own picture makes no sound. */
  muted?: boolean;
  label: string;
  style?: StyleProp<ViewStyle>;
}
