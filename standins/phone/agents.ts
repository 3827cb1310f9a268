import { ok, refuse, type Routes } from '../http';
import type { World } from '../world';
import { roomAt } from './rooms';

declare module '../world' {
  interface World {
    agentCalls?: AgentCall[];
    confirmedOwners?: string[];
  }
}

/** A subscriber who waits for an agent to look at them. */
export interface AgentCall {
  id: number;
  room: string;
  phone: string;
  orderCode: string;
  verdict?: 'yes' | 'no';
}

export const agentCalls = (world: World): AgentCall[] => (world.agentCalls ??= []);
/** Who has hung up has taken their room away, and waits no more. */
export const waitingCalls = (world: World) =>
  agentCalls(world).filter(({ room, verdict }) => !verdict && roomAt(world, `rooms/${room}`).document);
const confirmed = (world: World): string[] => (world.confirmedOwners ??= []);

/** Only an agent's word makes somebody a SIM's owner. */
export const isConfirmed = (world: World, phone: string) => confirmed(world).includes(phone);
export const confirmOwner = (world: World, phone: string) => void confirmed(world).push(phone);

export function judge(world: World, id: number, verdict: AgentCall['verdict']) {
  const call = agentCalls(world).find((one) => one.id === id);
  if (!call) return;
  call.verdict = verdict;
  if (verdict === 'yes') confirmOwner(world, call.phone);
}

export const routes: Routes = {
  'POST /api/hoamang/request-call-verify': ({ body }, world) => {
    const { fb_room_id: room, phone, orderCode } = body ?? {};
    if (!room || !phone || !orderCode) return refuse('Thiếu thông tin cuộc gọi');
    const calls = agentCalls(world);
    // The same room may be named again when a reply got lost.
    const call = calls.find((one) => one.room === room) ?? { id: calls.length + 1, room, phone, orderCode };
    if (!calls.includes(call)) calls.push(call);
    return ok({ id: call.id, iceServer: [] });
  },
  'POST /api/hoamang/check-status-call': ({ body }, world) => {
    const verdict = agentCalls(world).find(({ id }) => String(id) === String(body?.call_id))?.verdict;
    if (verdict === 'yes') return ok({ status: 1 });
    return verdict
      ? refuse('Khuôn mặt chưa khớp với giấy tờ', 0)
      : refuse('Cuộc gọi chưa có kết quả', 'WAITING');
  },
};
