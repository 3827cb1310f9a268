import { useEffect, useRef, useState } from 'react';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { AgentStatus, WebRTCUtil } from '@/services/calls/WebRTCUtil';
import { isSuccess } from '@/services/http/isSuccess';
import {
  showDoveConfirmDialog,
  showDoveNotificationDialog,
  showDoveResponseDialog,
} from '@/shared/components/dialog/dialogs';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { useCallStatus, useRoomId } from '@/store/calls/selectors';
import { updateCallTime, updateCallWaitingTime } from '@/store/calls/WebsocketSlice';
import { useAppDispatch } from '@/store/hooks';
import { elapsed } from '@/utils/elapsed';
import { sleep } from '@/utils/sleep';

/** How long an agent has to take the call (ms). */
const PATIENCE = 30_000;
/** Between two questions for the verdict, and how many go without one (ms). */
const PAUSE = 500;
const LOST = 2000;
const TRIES = 9;
const DIALOG = 300;

const secondsSince = (start: number) => Math.floor((elapsed() - start) / 1000);

interface Aim {
  phone: string;
  orderCode?: string;
  /** A SIM, its order, and its owner's card and face are at hand. */
  mayCall: boolean;
}

/** From the ringing to the agent's verdict. Only the server's own yes leads on to the contract. */
export function useAgentCall({ phone, orderCode = '', mayCall }: Aim) {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const roomId = useRoomId();
  const callStatus = useCallStatus();
  const [callId, setCallId] = useState<string | number>(0);
  const [hasHungUp, setHungUp] = useState(false);
  const isHere = useRef(true);
  const isChecking = useRef(false);
  /** The server knows that somebody waits for an agent. */
  const isHeard = useRef(false);
  const waitsSince = useRef(0);
  const talksSince = useRef(0);
  const hideBusy = useRef(() => {});

  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
      if (isChecking.current) GlobalIndicator.hide();
    };
  }, []);

  const goBack = () => later(() => NavigatorUtil.goBack());

  const ask = useEffectEvent(async (room: string) => {
    const isWanted = () => isHere.current && !isChecking.current;
    let reply = await SubscriberApi.requestCall(phone, room, orderCode);
    // Nobody knows whether the agents have heard of it: the same room is named again.
    while (reply.answered === false && isWanted()) {
      await sleep(LOST);
      if (isWanted()) reply = await SubscriberApi.requestCall(phone, room, orderCode);
    }
    isHeard.current = reply.answered !== false;
    if (!isHere.current) return;
    if (isSuccess(reply)) {
      if (!reply.data) return;
      setCallId(reply.data.id);
      dispatch(ActivationSubscriberActions.setCallInfo(reply));
      dispatch(
        ActivationSubscriberActions.setRtcConfig({
          iceServers: reply.data.iceServer,
          iceCandidatePoolSize: 10,
        }),
      );
      return;
    }
    const [error] = reply.errors ?? [];
    if (!error) return;
    void WebRTCUtil.clean();
    await sleep(500);
    if (!isHere.current) return;
    showDoveConfirmDialog({
      title: 'Oops!',
      message: error.message,
      options: [
        {
          title: 'Xác minh lại giấy tờ',
          type: 'default',
          onPress: () => dispatch(ActivationSubscriberActions.setEkycInfo({})),
        },
      ],
    });
  });
  useEffect(() => {
    if (mayCall && roomId) void ask(roomId);
  }, [mayCall, roomId]);

  // From the first ring until an agent answers, also when the request for one is refused meanwhile.
  const [isPatient, setPatient] = useState(false);
  const rings = callStatus === AgentStatus.STARTING;
  const isTaken = callStatus === AgentStatus.CONNECTING || callStatus === AgentStatus.FINISHED;
  if (isPatient ? isTaken : rings) setPatient(rings);
  const tellBusy = useEffectEvent(() => {
    if (isChecking.current) return;
    hideBusy.current = showDoveResponseDialog({
      type: 'failed',
      title: 'Thông báo',
      messageText: isHeard.current
        ? 'Tất cả nhân viên xác minh hiện đang bận. Vui lòng thử lại sau!'
        : 'Chưa gọi được tổng đài vì mạng yếu. Bạn kiểm tra kết nối rồi gọi lại nhé!',
      confirmText: 'Quay lại',
      onConfirm() {
        void WebRTCUtil.clean();
        goBack();
      },
    });
  });
  useEffect(() => {
    if (!isPatient) return undefined;
    waitsSince.current = elapsed();
    talksSince.current = 0;
    const timer = setTimeout(() => tellBusy(), PATIENCE);
    return () => {
      clearTimeout(timer);
      hideBusy.current();
    };
  }, [isPatient]);

  const tellVerdict = (reply: Awaited<ReturnType<typeof SubscriberApi.checkCallState>>) => {
    if (isSuccess(reply)) {
      showDoveNotificationDialog({
        title: 'Xác minh cuộc gọi',
        message: 'Bạn đã xác minh cuộc gọi thành công.',
        messageStyle: { textAlign: 'center' },
        dismissable: false,
        confirmText: 'Tiếp tục',
        onConfirm: () => later(() => NavigatorUtil.gotoDoveSignContractScreen()),
      });
      return;
    }
    showDoveResponseDialog({
      type: 'failed',
      title: 'Xác minh thất bại',
      messageText: reply.errors?.[0]?.message || 'Tổng đài viên từ chối xác minh',
      dismissable: false,
      confirmText: 'Quay lại',
      onConfirm: goBack,
    });
  };

  /** One at a time: the end of the call and the user's own button may both ask. */
  const checkCall = async () => {
    if (isChecking.current) return;
    isChecking.current = true;
    GlobalIndicator.show();
    for (let tries = 1; isHere.current; tries++) {
      const reply = await SubscriberApi.checkCallState(orderCode, callId);
      if (!isHere.current) return;
      const code = reply.errors?.[0]?.code;
      const isRefused = code !== undefined && String(code) === '0';
      if (isSuccess(reply) || isRefused || tries >= TRIES) {
        GlobalIndicator.hide();
        await sleep(DIALOG);
        if (!isHere.current) return;
        if (isSuccess(reply) || isRefused) return tellVerdict(reply);
        return goBack();
      }
      await sleep(reply.answered === false ? LOST : PAUSE);
    }
  };

  const answered = useEffectEvent(() => {
    talksSince.current = elapsed();
    dispatch(updateCallWaitingTime({ phone, duration: secondsSince(waitsSince.current), orderCode }));
  });
  const ended = useEffectEvent(() => {
    if (talksSince.current)
      dispatch(updateCallTime({ phone, duration: secondsSince(talksSince.current), orderCode }));
    talksSince.current = 0;
    void checkCall();
  });
  useEffect(() => {
    if (callStatus === AgentStatus.CONNECTING) answered();
  }, [callStatus]);
  const isOver = callStatus === AgentStatus.FINISHED && Boolean(callId);
  useEffect(() => {
    if (isOver) ended();
  }, [isOver]);

  return {
    // The call is cleaned up at once, and its verdict may take a moment.
    callStatus: hasHungUp ? AgentStatus.FINISHED : callStatus,
    isWaiting: rings,
    hangUp() {
      setHungUp(true);
      void WebRTCUtil.clean();
      // No agent was called: there is no verdict to wait for.
      if (!roomId && !isChecking.current) return goBack();
      void checkCall();
    },
  };
}
