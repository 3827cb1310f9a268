import { useAppSelector } from '@/store/hooks';

/** Call frames that wait to be sent. */
export const useCallQueue = () => useAppSelector(({ websocket }) => websocket.callQueueData);

export const useChannel = () => useAppSelector(({ webRTC }) => webRTC.channel);
export const useRoomId = () => useAppSelector(({ webRTC }) => webRTC.roomId);
export const useRTCConfig = () => useAppSelector(({ webRTC }) => webRTC.rtcConfig);
export const useRTCCallConfig = () => useAppSelector(({ webRTC }) => webRTC.rtcCallConfig);
export const useRemoteStream = () => useAppSelector(({ webRTC }) => webRTC.remoteStream);
export const useLocalStream = () => useAppSelector(({ webRTC }) => webRTC.localStream);
export const useAudio = () => useAppSelector(({ webRTC }) => webRTC.audio);
export const useVideo = () => useAppSelector(({ webRTC }) => webRTC.video);
export const useCallStatus = () => useAppSelector(({ webRTC }) => webRTC.callStatus);
export const useInterrupted = () => useAppSelector(({ webRTC }) => webRTC.isInterrupted);
export const useCallId = () => useAppSelector(({ webRTC }) => webRTC.callId);
export const useCallingState = () => useAppSelector(({ webRTC }) => webRTC.calling);
/** Id of an incoming call that rings here; null when none does. */
export const useRingingState = () => useAppSelector(({ webRTC }) => webRTC.ringing);
export const useCallInfo = () => useAppSelector(({ webRTC }) => webRTC.callInfo);
